import { useNavigation } from '@react-navigation/native';
import { memo, type ReactNode } from 'react';
import { View } from 'react-native';
import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import type { ClubSummary } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { BANNER_IMAGE_RATIO } from '@/shared/clubs/ClubBanner';
import { pictureLabel } from '@/shared/components/pictureLabel';
import { loadingText } from '@/shared/components/spinners';
import { Touchable } from '@/shared/components/Touchable';
import { Icon } from '@/shared/icons/Icon';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { withAlpha } from '@/shared/theme/withAlpha';
import { Label } from '@/shared/typography';
import { ClubHeader } from './ClubHeader';
import { ClubMetaDetails } from './ClubMetaDetails';

interface ClubItemProps {
  club: ClubSummary;
  /** Renders a button in the lower right corner. */
  renderBtn?: (club: ClubSummary) => ReactNode;
}

/** A club's card in a list. Pressed, it opens the club. */
export const ClubItem = memo(function ClubItem({ club, renderBtn }: ClubItemProps) {
  const navigation = useNavigation();
  const { _id: clubId, isPrivate, archived = false } = club;
  function open() {
    Analytics.logEvent(Prefixes.SEARCH)
      .conversion()
      .sendWithParameters(
        { actionType: 'screen', actionDestination: SignedInRoutes.Club, actionValue: clubId },
        { applyContext: true },
      );
    navigation.navigate(SignedInRoutes.Club, { clubId });
  }
  return (
    <Card>
      <Touchable accessibilityRole="button" onPress={open} style={cardShape}>
        <ClubHeader
          club={club}
          overlayTransparency={archived ? 0.6 : 0.15}
          renderContent={() => (
            <View style={{ opacity: archived ? 0.6 : 1 }}>
              <ClubMetaDetails club={club} isOverlay truncatedView moreInfoBtn />
            </View>
          )}
        />
        {archived && (
          <Archived>
            <Icon name={IconNames.Info} size={36} color={colors.white} />
            <Label color="white" mb={0}>
              {I18n.t('client.clubs.clubsLanding.myClubs.archivedLabel')}
            </Label>
          </Archived>
        )}
        {isPrivate && (
          <Lock {...pictureLabel(I18n.t('client.clubs.clubScreen.privateDescriptor'))}>
            <Icon name={IconNames.Lock} size={50} color={colors.white} />
          </Lock>
        )}
      </Touchable>
      {/* Not inside the card's own button: screen readers don't find a button within a button. */}
      {renderBtn && <Corner>{renderBtn(club)}</Corner>}
    </Card>
  );
});

/** Grey cards while the clubs load. `top` is the list's padding, so that nothing jumps when the clubs appear. */
export const ClubPlaceholders = ({ top }: { top: number }) => (
  <View
    accessible
    role="progressbar"
    aria-label={loadingText()}
    style={{ flex: 1, paddingTop: top, overflow: 'hidden' }}
  >
    {['first', 'second', 'third'].map((key) => (
      <Card key={key}>
        <Placeholder />
      </Card>
    ))}
  </View>
);

/** For the card's button and not for the box around it, which leaves room for the browser's focus ring. */
const cardShape = { borderRadius: 12, overflow: 'hidden' } as const;
const Placeholder = styled(View)((theme) => ({
  ...cardShape,
  aspectRatio: BANNER_IMAGE_RATIO,
  backgroundColor: withAlpha(theme.textFaint, 60),
}));
const Card = styled(View)({ marginHorizontal: spacing(2), marginBottom: spacing(2) });
const Archived = styled(View)({
  position: 'absolute',
  top: spacing(1),
  left: spacing(1),
  flexDirection: 'row',
  alignItems: 'center',
});
const Lock = styled(View)({ position: 'absolute', top: spacing(1), right: spacing(1) });
/** Level with the last line of the text beside it. */
const Corner = styled(View)({ position: 'absolute', right: spacing(2), bottom: spacing(1) });
