import { useNavigation } from '@react-navigation/native';
import type { Animated } from 'react-native';
import { I18n } from '@/localization';
import type { Club } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { InterpolatedView } from '@/platform/InterpolatedView';
import { Touchable } from '@/shared/components/Touchable';
import { BannerContent } from '../directory/ClubHeader';
import { ClubMetaDetails } from '../directory/ClubMetaDetails';
import { getMotionStyles, useBannerHeight } from './bannerMotion';

interface ClubHeaderContentProps {
  club: Club;
  /** How far the page is scrolled, in points. */
  scrollOffset: Animated.Value;
  /** Whether the content fades out while it scrolls off the screen. */
  isFading: boolean;
}

/** The beginning of the club's page: as high as the banner behind it, with the club's name at the bottom. */
export function ClubHeaderContent({ club, scrollOffset, isFading }: ClubHeaderContentProps) {
  const navigation = useNavigation();
  const height = useBannerHeight();
  return (
    <InterpolatedView
      value={scrollOffset}
      limit={height}
      opacity={(offset) => (isFading ? getMotionStyles(offset / height).headerTextOpacity : 1)}
      style={{ height }}
    >
      <BannerContent>
        <Touchable
          accessibilityRole="button"
          accessibilityLabel={`${club.name}: ${I18n.t('client.clubs.clubScreen.moreInfoBtn')}`}
          style={{ width: '75%' }}
          onPress={() => navigation.navigate(SignedInRoutes.ClubInfo, { clubId: club._id })}
        >
          <ClubMetaDetails club={club} isOverlay truncatedView />
        </Touchable>
      </BannerContent>
    </InterpolatedView>
  );
}
