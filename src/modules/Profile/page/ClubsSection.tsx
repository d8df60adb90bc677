import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { I18n } from '@/localization';
import type { MyClub } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { databasePath } from '@/platform/realtimeDatabase';
import { orderedTransform } from '@/shared/clubs/orderedTransform';
import { CacheImage } from '@/shared/components/CacheImage';
import { Touchable } from '@/shared/components/Touchable';
import { Heading, ListItem, Section, StatValue, Subtitle } from '@/shared/profile/profileParts';
import { useProfile } from '@/shared/profile/useProfile';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { withAlpha } from '@/shared/theme/withAlpha';
import { Label } from '@/shared/typography';
import { truncate } from '@/shared/utilities/names';
import { withFirebase } from '@/shared/withFirebase';

interface Props {
  profileId: string;
}

const Title = () => <Heading>{I18n.t('client.profileV2.headings.clubs')}</Heading>;
const NotFound = () => (
  <Section>
    <Title />
    <ListItem>{I18n.t('client.profileV2.emptyStates.clubs')}</ListItem>
  </Section>
);

const TILES = 6;
const MORE = 'MORE ›';

export const ClubsSection = withFirebase<Props, 'clubs', readonly MyClub[]>(
  ({ profileId }) => ({
    ref: databasePath('clubs', 'users', profileId),
    propName: 'clubs',
    orderByChild: 'sortPriority',
    limit: 15,
    notFoundComponent: <NotFound />,
  }),
  orderedTransform,
)(({ profileId, clubs = [] }) => {
  const count = useProfile(profileId).profile.previews.Club?.count ?? 0;
  const navigation = useNavigation();
  const shown = clubs
    .toReversed()
    .filter(({ archived }) => !archived)
    .slice(0, TILES);
  return (
    <Section>
      <Title />
      <Grid>
        {shown.map((club, place) =>
          place === TILES - 1 && count >= TILES ? (
            <Tile
              key="more"
              accessibilityRole="button"
              onPress={() => navigation.navigate(SignedInRoutes.ClubsList, { profileId })}
            >
              <StatValue>{count - place}</StatValue>
              <Subtitle mb={0}>{MORE}</Subtitle>
            </Tile>
          ) : (
            <Tile
              key={club._id}
              accessibilityRole="button"
              onPress={() => navigation.navigate(SignedInRoutes.Club, { clubId: club._id })}
            >
              <CacheImage source={{ uri: club.clubBanner }} style={StyleSheet.absoluteFill} />
              <Veil />
              <Label color="white">{truncate(club.name ?? '', 23)}</Label>
            </Tile>
          ),
        )}
      </Grid>
    </Section>
  );
});

const Grid = styled(View)({ flexDirection: 'row', flexWrap: 'wrap', gap: spacing(1) });
const Tile = styled(Touchable)({ width: '31%', height: 88, overflow: 'hidden', borderRadius: spacing(1) });
const Veil = styled(View)({ position: 'absolute', inset: 0, backgroundColor: withAlpha(colors.black, 60) });
