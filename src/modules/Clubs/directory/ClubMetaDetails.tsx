import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { I18n } from '@/localization';
import type { ClubSummary } from '@/model/records';
import { useTextScale } from '@/platform/texts';
import { ChevronRightIcon } from '@/shared/icons/fixedIcons';
import { RidingStylesDisplay } from '@/shared/profile/RidingStylesDisplay';
import { colors } from '@/shared/theme/colors';
import { LARGE_TEXT_LIMIT, spacing } from '@/shared/theme/sizes';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { Body, Label, Title2 } from '@/shared/typography';
import { useMemberCount } from './useMemberCount';

interface ClubMetaDetailsProps {
  club: ClubSummary;
  /** The texts are shown on a picture. */
  isOverlay?: boolean;
  /** Leaves out the type of club and its riding styles. */
  truncatedView?: boolean;
  moreInfoBtn?: boolean;
}

/** A club's name, type, number of members and location. */
export function ClubMetaDetails({ club, isOverlay, truncatedView, moreInfoBtn }: ClubMetaDetailsProps) {
  const { textDefault } = useTheme();
  const linesOnPicture = useLinesOnPicture(Boolean(moreInfoBtn && club.archived));
  const { name, groupType, location, ridingStyles } = club;
  const color = isOverlay ? colors.white : textDefault;
  const members = I18n.t('client.clubs.clubScreen.membersLabel', { count: useMemberCount(club) });
  return (
    <View>
      <Title2 numberOfLines={isOverlay ? linesOnPicture : undefined} style={[styles.name, { color }]}>
        {name}
      </Title2>
      {!truncatedView && groupType?.name ? (
        <Label style={{ color }}>
          {I18n.t('client.clubs.clubScreen.clubType', { clubType: translateClubType(groupType.name) })}
        </Label>
      ) : null}
      <Body mb={0} numberOfLines={isOverlay ? 1 : undefined} style={{ color }}>
        {location?.humanized ? `${members} - ${location.humanized}` : members}
      </Body>
      {!truncatedView && (
        <RidingStylesDisplay
          styles={ridingStyles}
          numberOfLines={5}
          style={[styles.ridingStyles, { color }]}
        />
      )}
      {moreInfoBtn && (
        <View style={styles.more}>
          <Label mb={0} style={{ color }}>
            {I18n.t('client.clubs.clubsScreen.moreInfoBtn')}
          </Label>
          <ChevronRightIcon color={color} />
        </View>
      )}
    </View>
  );
}

/** The most lines that a name has on a picture, which does not grow with its text. */
function useLinesOnPicture(isMarked: boolean): number {
  const { width } = useWindowDimensions();
  const scale = useTextScale(LARGE_TEXT_LIMIT);
  // On the banners of narrow phones, the mark of archived clubs would lie on the first of four lines.
  return Math.floor((isMarked && width < 400 ? 3 : 4) / scale);
}

/** A type of club in the rider's language. */
export const translateClubType = (name: string): string =>
  I18n.tWithFallback(`client.clubs.clubTypes.${name}`, name);

const styles = StyleSheet.create({
  name: { fontSize: 26, lineHeight: 30, marginBottom: spacing(0.5) },
  ridingStyles: { marginTop: spacing(1) },
  more: { flexDirection: 'row', alignItems: 'center', marginTop: spacing(0.5) },
});
