import { useNavigation } from '@react-navigation/native';
import { memo, type ReactNode } from 'react';
import { View } from 'react-native';
import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import type { ClubSummary } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { pictureLabel } from '@/shared/components/pictureLabel';
import { Touchable } from '@/shared/components/Touchable';
import { Icon } from '@/shared/icons/Icon';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Label } from '@/shared/typography';
import { ClubHeader } from './ClubHeader';
import { ClubMetaDetails } from './ClubMetaDetails';

interface ClubItemProps {
  club: ClubSummary;
  /** Renders a button in the lower right corner. */
  renderBtn?: (club: ClubSummary) => ReactNode;
}

/** A club's row in a list: its banner, as wide as the list. Pressed, it opens the club. */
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
    // The whole row opens the club, but only the texts are a button for screen readers: they don't find the join button
    // within another one.
    <Touchable accessible={false} focusable={false} activeOpacity={1} onPress={open}>
      <ClubHeader
        club={club}
        overlayTransparency={archived ? 0.6 : 0.4}
        renderContent={() => (
          <Columns style={{ opacity: archived ? 0.6 : 1 }}>
            <Texts accessibilityRole="button" activeOpacity={1} onPress={open}>
              <ClubMetaDetails club={club} isOverlay truncatedView moreInfoBtn />
            </Texts>
            <ButtonColumn>{renderBtn?.(club)}</ButtonColumn>
          </Columns>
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
  );
});

const Columns = styled(View)({ flexDirection: 'row' });
const Texts = styled(Touchable)({ flex: 1 });
/** Two sevenths of the row, or more for a button with a long title. */
const ButtonColumn = styled(View)({
  minWidth: `${200 / 7}%`,
  alignItems: 'flex-end',
  justifyContent: 'flex-end',
});
const Archived = styled(View)({
  position: 'absolute',
  top: spacing(3),
  left: spacing(1),
  flexDirection: 'row',
  alignItems: 'center',
});
const Lock = styled(View)({ position: 'absolute', top: spacing(1), right: spacing(1) });
