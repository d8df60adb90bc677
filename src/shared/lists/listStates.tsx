import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { I18n } from '@/localization';
import { holdTouches } from '@/platform/arrival';
import { TextButton } from '@/shared/components/buttons';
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

/** Below what an empty list says, or below its rows, when a page could not be had. */
export const OfferReload = ({ children, onReload }: { children?: ReactNode; onReload: () => void }) => (
  <View style={listStyles.middle}>
    <View>{children}</View>
    <TextButton
      title={I18n.t('client.components.responseErrors.reload')}
      onPress={() => {
        holdTouches();
        onReload();
      }}
    />
  </View>
);

export const listStyles = StyleSheet.create({
  /** Fills the screen also without rows. */
  content: { flexGrow: 1 },
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: spacing(2) },
});
