import { StyleSheet, View } from 'react-native';
import { I18n } from '@/localization';
import { Error as LoadError } from '@/shared/components/ResponseError';
import { ThemedActivityIndicator } from '@/shared/components/spinners';
import { spacing } from '@/shared/theme/sizes';
import { Body } from '@/shared/typography';

/** Stands in the middle of a list that has nothing yet. */
export const Waiting = () => (
  <View style={listStyles.middle}>
    <ThemedActivityIndicator />
  </View>
);

export const NothingToShow = () => (
  <View style={listStyles.middle}>
    <Body align="center">{I18n.t('client.newsFeedTab.emptyFeedMessage')}</Body>
  </View>
);

/** Stands in place of rows that could not be had: nobody should think that there are none. */
export const NotLoaded = ({ onReload }: { onReload: () => void }) => (
  <LoadError message={I18n.t('client.components.responseErrors.fallback')} isReloadable onReload={onReload} />
);

export const listStyles = StyleSheet.create({
  /** Fills the screen also without rows. */
  content: { flexGrow: 1 },
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: spacing(2) },
});
