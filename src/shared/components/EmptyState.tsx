import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { IconNames } from '@/model/drawings';
import { useAnnouncement } from '@/shared/announce';
import { Icon } from '@/shared/icons/Icon';
import { spacing } from '@/shared/theme/sizes';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { BodyLarge } from '@/shared/typography';

interface EmptyStateProps {
  icon: IconNames;
  text: string;
  /** A button that leads to something to do. */
  children?: ReactNode;
}

/** Says why a page or a list has no content, in the middle of it. */
export const EmptyState = ({ icon, text, children }: EmptyStateProps) => (
  <View style={emptyStyles.centered}>
    <EmptyPicture icon={icon} />
    <View {...useAnnouncement(text)} style={emptyStyles.text}>
      <BodyLarge align="center" mb={0}>
        {text}
      </BodyLarge>
    </View>
    {children}
  </View>
);

export const EmptyPicture = ({ icon }: { icon: IconNames }) => (
  <Icon name={icon} size={72} color={useTheme().buttonSecondary} />
);

export const emptyStyles = StyleSheet.create({
  // Keeps its height below a list header that fills the screen.
  centered: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing(2),
    padding: spacing(4),
  },
  text: { maxWidth: 320 },
});
