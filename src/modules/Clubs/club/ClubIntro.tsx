import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { TooltipKeys } from '@/model/guidance';
import type { Club } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { ConsumableTooltip } from '@/modules/Consumables/ConsumableTooltip';
import { TouchArea } from '@/shared/components/touchAreas';
import { Icon } from '@/shared/icons/Icon';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { BodyLarge, Label } from '@/shared/typography';

const texts = 'client.clubs.clubScreen';

/** What kind of club it is and how large, with the ways to its members and to all that there is to know. */
export function ClubIntro({ club, isMember }: { club: Club; isMember: boolean }) {
  const navigation = useNavigation();
  const { textLowContrast } = useTheme();
  const { _id: clubId, isPrivate, isListPrivate, memberCount = 0, owner } = club;
  const summary = (
    <BodyLarge align="center" mb={0} style={styles.summary}>
      {[
        I18n.t(`${texts}.${isPrivate ? 'privateDescriptor' : 'publicDescriptor'}`),
        I18n.t(`${texts}.descriptorSeparator`),
        I18n.t(`${texts}.membersLabel`, { count: memberCount }),
      ].join(' ')}
    </BodyLarge>
  );
  const info = <Label mb={0}>{I18n.t(`${texts}.moreInfoBtn`)}</Label>;
  return (
    <Intro>
      {isListPrivate && !isMember ? (
        summary
      ) : (
        <Way
          onPress={() =>
            navigation.navigate(SignedInRoutes.ClubMemberList, { clubId, clubOwnerId: owner.userId, club })
          }
        >
          {summary}
          <Icon name={IconNames.Chevron} size={30} color={textLowContrast} style={styles.onwards} />
        </Way>
      )}
      <Way onPress={() => navigation.navigate(SignedInRoutes.ClubInfo, { clubId })}>
        {isMember ? (
          <ConsumableTooltip loadKey={TooltipKeys.CLUB_SCREEN_MUTE_NOTIFICATIONS}>{info}</ConsumableTooltip>
        ) : (
          info
        )}
        <Icon name={IconNames.Info} size={30} color={textLowContrast} />
      </Way>
    </Intro>
  );
}

const Way = ({ children, onPress }: { children: ReactNode; onPress: () => void }) => (
  <Row accessibilityRole="button" onPress={onPress}>
    {children}
  </Row>
);

const Intro = styled(View)({ alignItems: 'center', paddingVertical: spacing(1) });
const Row = styled(TouchArea)({ flexDirection: 'row', alignItems: 'center', paddingHorizontal: spacing(2) });
const styles = StyleSheet.create({
  summary: { flexShrink: 1 },
  onwards: { transform: [{ rotate: '180deg' }] },
});
