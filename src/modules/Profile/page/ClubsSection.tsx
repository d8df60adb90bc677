import { useNavigation } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { I18n } from '@/localization';
import type { MyClub } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { databasePath } from '@/platform/realtimeDatabase';
import { ClubBanner } from '@/shared/clubs/ClubBanner';
import { Touchable } from '@/shared/components/Touchable';
import { ListItem, StatValue, Subtitle, TextListContainer } from '@/shared/profile/profileParts';
import { useProfile } from '@/shared/profile/useProfile';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { withAlpha } from '@/shared/theme/withAlpha';
import { Title5 } from '@/shared/typography';
import { truncate } from '@/shared/utilities/names';
import { orderedTransform } from '@/shared/utilities/orderedTransform';
import { withFirebase } from '@/shared/withFirebase';
import { PageSection } from './PageSection';

/** Two rows. With more clubs, the last tile links to the whole list. */
const MAX_TILES = 6;
const MORE = 'MORE ›';

/** The rider's top clubs, with live updates. */
export function ClubsSection({ profileId }: { profileId: string }) {
  const count = useProfile(profileId).profile.previews.Club?.count ?? 0;
  return (
    <PageSection title={I18n.t('client.profileV2.headings.clubs')}>
      <Clubs profileId={profileId} count={count} />
    </PageSection>
  );
}

interface ClubsProps {
  profileId: string;
  /** The number of clubs in the profile. */
  count: number;
}

const Clubs = withFirebase<ClubsProps, 'clubs', readonly MyClub[]>(
  ({ profileId, count }) => ({
    ref: databasePath('clubs', 'users', profileId),
    propName: 'clubs',
    orderByChild: 'sortPriority',
    limit: 15,
    loader: count ? <Placeholders count={count} /> : <NoClubs />,
    notFoundComponent: <NoClubs />,
  }),
  orderedTransform,
)(({ profileId, count, clubs = [] }) => {
  const navigation = useNavigation();
  const visibleClubs = clubs
    .filter(({ archived }) => !archived)
    .reverse()
    .slice(0, MAX_TILES);
  if (!visibleClubs.length) return <NoClubs />;
  return (
    <Grid>
      {visibleClubs.map((club, index) =>
        index === MAX_TILES - 1 && count >= MAX_TILES ? (
          <Tile key="more" onPress={() => navigation.navigate(SignedInRoutes.ClubsList, { profileId })}>
            <StatValue>{count - index}</StatValue>
            <Subtitle mb={0}>{MORE}</Subtitle>
          </Tile>
        ) : (
          <ClubPreview
            key={club._id}
            club={club}
            onPress={() => navigation.navigate(SignedInRoutes.Club, { clubId: club._id })}
          />
        ),
      )}
    </Grid>
  );
});

const NoClubs = () => (
  <TextListContainer>
    <ListItem>{I18n.t('client.profileV2.emptyStates.clubs')}</ListItem>
  </TextListContainer>
);

/** Placeholders for the clubs that the profile counts. */
const Placeholders = ({ count }: { count: number }) => (
  <Grid>
    {Array.from({ length: Math.min(count, MAX_TILES) }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: they are all the same
      <Tile key={index} />
    ))}
  </Grid>
);

const ClubPreview = ({ club, onPress }: { club: MyClub; onPress: () => void }) => (
  // The label contains the whole name, which is truncated in the tile.
  <Tile label={club.name} onPress={onPress}>
    <ClubBanner source={{ uri: club.clubBanner }} height={TILE_HEIGHT} overlayTransparency={0} />
    <LinearGradient
      colors={[withAlpha(colors.black, 10), withAlpha(colors.black, 80)]}
      style={StyleSheet.absoluteFill}
    />
    <Name numberOfLines={2}>{truncate(club.name ?? '', 24)}</Name>
  </Tile>
);

interface TileProps {
  label?: string;
  onPress?: () => void;
  children?: ReactNode;
}

const Tile = ({ label, onPress, children }: TileProps) => (
  <TileContainer>
    <TileButton
      accessibilityRole={onPress && 'button'}
      accessibilityLabel={label}
      disabled={!onPress}
      onPress={onPress}
    >
      {children}
    </TileButton>
  </TileContainer>
);

const TILE_HEIGHT = 88;
const GAP = spacing(1);
const Grid = styled(View)({ flexDirection: 'row', flexWrap: 'wrap', margin: -GAP / 2 });
const TileContainer = styled(View)({ width: `${100 / 3}%`, padding: GAP / 2 });
const TileButton = styled(Touchable)((theme) => ({
  height: TILE_HEIGHT,
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: spacing(1),
  overflow: 'hidden',
  backgroundColor: theme.deepBackground,
}));
const Name = styled(Title5)({
  position: 'absolute',
  left: spacing(0.75),
  right: spacing(0.75),
  bottom: spacing(0.5),
  color: colors.white,
});
