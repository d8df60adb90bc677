import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ClubSummary } from '@/model/records';
import { ClubBanner } from '@/shared/clubs/ClubBanner';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { withAlpha } from '@/shared/theme/withAlpha';

interface ClubHeaderProps {
  club: ClubSummary;
  /** Renders content over the lower part of the banner. */
  renderContent?: () => ReactNode;
  bannerHeight?: number;
  overlayTransparency?: number;
}

/** A club's banner with content on top of it. */
export const ClubHeader = ({ club, renderContent, bannerHeight, overlayTransparency }: ClubHeaderProps) => (
  <View>
    <ClubBanner
      source={{ uri: club.clubBanner }}
      height={bannerHeight}
      overlayTransparency={overlayTransparency}
    />
    {renderContent && <BannerContent>{renderContent()}</BannerContent>}
  </View>
);

/** Content over the lower part of a banner. */
export const BannerContent = ({ children }: { children: ReactNode }) => (
  <>
    <LinearGradient colors={shade} style={styles.shade} />
    <Content>{children}</Content>
  </>
);

/** Keeps texts readable on a bright picture. */
const shade = [withAlpha(colors.black, 0), withAlpha(colors.black, 70)] as const;
const styles = StyleSheet.create({
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: '70%', pointerEvents: 'none' },
});
const Content = styled(View)({
  position: 'absolute',
  left: spacing(2),
  right: spacing(2),
  bottom: spacing(2),
});
