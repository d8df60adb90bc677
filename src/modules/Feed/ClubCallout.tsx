/*
 * Shows a pressable row with a club's banner and a text, and opens the club when it is pressed. A
 * club without a banner gets the text alone, with no empty space for a picture. The text takes the
 * remaining width and is cut after two lines.
 */
import { StyleSheet } from 'react-native';
import type { Club } from '@/model/records';
import { useVisitClub } from '@/shared/clubs/useVisitClub';
import { Avatar } from '@/shared/components/Avatar';
import { TertiaryNavItem } from '@/shared/components/TertiaryNavItem';
import { spacing } from '@/shared/theme/sizes';
import { Title5 } from '@/shared/typography';

/** The row above a club's post that leads to the club, not to the post. */
export function ClubCallout({ club, text }: { club: Club; text: string }) {
  const visitClub = useVisitClub(club._id);
  return (
    <TertiaryNavItem onPress={visitClub}>
      {club.clubBanner ? <Avatar size="xs" source={{ uri: club.clubBanner }} style={styles.banner} /> : null}
      <Title5 numberOfLines={2} textTransform="uppercase" style={styles.text}>
        {text}
      </Title5>
    </TertiaryNavItem>
  );
}

const styles = StyleSheet.create({
  banner: { marginRight: spacing(1) },
  text: { flex: 1 },
});
