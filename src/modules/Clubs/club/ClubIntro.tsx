import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { TooltipKeys } from '@/model/guidance';
import type { Club } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { ConsumableTooltip } from '@/modules/Consumables/ConsumableTooltip';
import { TouchArea } from '@/shared/components/touchAreas';
import { ChevronRightIcon } from '@/shared/icons/fixedIcons';
import { Icon } from '@/shared/icons/Icon';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { BodyLarge, Label } from '@/shared/typography';
import { canSeeMembers } from '../members/canSeeMembers';

const texts = 'client.clubs.clubScreen';

/** Whether the club is private and how many members it has, with links to the member list and the club's details. */
export function ClubIntro({ club, isMember }: { club: Club; isMember: boolean }) {
  const navigation = useNavigation();
  const { textLowContrast } = useTheme();
  const { _id: clubId, isPrivate, memberCount = 0, owner } = club;
  const isListHidden = !canSeeMembers(club, isMember);
  const info = <Label mb={0}>{I18n.t(`${texts}.moreInfoBtn`)}</Label>;
  return (
    <Intro>
      <IntroLink
        accessibilityRole={isListHidden ? undefined : 'button'}
        disabled={isListHidden}
        onPress={() =>
          navigation.navigate(SignedInRoutes.ClubMemberList, { clubId, clubOwnerId: owner.userId, club })
        }
      >
        <BodyLarge align="center" mb={0} style={styles.summary}>
          {[
            I18n.t(`${texts}.${isPrivate ? 'privateDescriptor' : 'publicDescriptor'}`),
            I18n.t(`${texts}.descriptorSeparator`),
            I18n.t(`${texts}.membersLabel`, { count: memberCount }),
          ].join(' ')}
        </BodyLarge>
        {!isListHidden && <ChevronRightIcon />}
      </IntroLink>
      <IntroLink
        accessibilityRole="button"
        onPress={() => navigation.navigate(SignedInRoutes.ClubInfo, { clubId })}
      >
        {isMember ? (
          <ConsumableTooltip loadKey={TooltipKeys.CLUB_SCREEN_MUTE_NOTIFICATIONS}>{info}</ConsumableTooltip>
        ) : (
          info
        )}
        <Icon name={IconNames.Info} size={26} color={textLowContrast} />
      </IntroLink>
    </Intro>
  );
}

const Intro = styled(View)({ paddingVertical: spacing(0.5), paddingHorizontal: spacing(2) });
const IntroLink = styled(TouchArea)({
  flexDirection: 'row',
  alignItems: 'center',
  alignSelf: 'center',
  paddingVertical: spacing(0.5),
});
const styles = StyleSheet.create({ summary: { flexShrink: 1 } });
