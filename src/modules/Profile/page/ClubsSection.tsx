/*
 * Shows up to six of a rider's clubs as tiles in rows of three. `withFirebase` reads the clubs
 * from the realtime database, shows a spinner or the empty state itself, and otherwise passes
 * `clubs` to the inner component. That component drops archived clubs, reverses the order and cuts
 * the list. The total comes from another source, the profile's preview, and decides whether the
 * sixth tile becomes a link to the whole list.
 */
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { I18n } from '@/localization';
import type { MyClub } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { databasePath } from '@/platform/realtimeDatabase';
import { ClubBanner } from '@/shared/clubs/ClubBanner';
import { ActivityIndicatorWithMargin } from '@/shared/components/spinners';
import { Touchable } from '@/shared/components/Touchable';
import {
  Heading,
  ListItem,
  Section,
  StatValue,
  Subtitle,
  TextListContainer,
} from '@/shared/profile/profileParts';
import { useProfile } from '@/shared/profile/useProfile';
import { colors } from '@/shared/theme/colors';
import { BAR_TEXT_LIMIT, spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { withAlpha } from '@/shared/theme/withAlpha';
import { InterstateBold } from '@/shared/typography';
import { truncate } from '@/shared/utilities/names';
import { orderedTransform } from '@/shared/utilities/orderedTransform';
import { withFirebase } from '@/shared/withFirebase';

/** Two rows. With more clubs, the last tile links to the whole list. */
const MAX_TILES = 6;
const MORE = 'MORE ›';

/** The rider's top clubs, with live updates. */
export const ClubsSection = withFirebase<{ profileId: string }, 'clubs', readonly MyClub[]>(
  ({ profileId }) => ({
    ref: databasePath('clubs', 'users', profileId),
    propName: 'clubs',
    orderByChild: 'sortPriority',
    limit: 15,
    loader: <ActivityIndicatorWithMargin />,
    notFoundComponent: <NoClubs />,
  }),
  orderedTransform,
)(({ profileId, clubs = [] }) => {
  const navigation = useNavigation();
  // This total and the live list are loaded separately and may disagree for a while. Without a
  // preview it is 0, and then no link tile appears.
  const count = useProfile(profileId).profile.previews.Club?.count ?? 0;
  // Archived clubs go first, so that they don't use up tiles. `filter` also makes a new array,
  // which `reverse` may change in place without touching the `clubs` prop. Cutting comes last, so
  // the tiles show the end of the list and not its beginning.
  const visibleClubs = clubs
    .filter(({ archived }) => !archived)
    .reverse()
    .slice(0, MAX_TILES);
  // The wrapper's empty state covers a rider without clubs. This one covers a rider whose loaded
  // clubs are all archived.
  if (!visibleClubs.length) return <NoClubs />;
  return (
    <Block>
      <ClubsHeading />
      <Grid>
        {visibleClubs.map((club, index) =>
          index === MAX_TILES - 1 && count >= MAX_TILES ? (
            <MoreClubs
              key="more"
              accessibilityRole="button"
              onPress={() => navigation.navigate(SignedInRoutes.ClubsList, { profileId })}
            >
              <MoreCount>{count - index}</MoreCount>
              <Subtitle mb={0}>{MORE}</Subtitle>
            </MoreClubs>
          ) : (
            <ClubPreview
              key={club._id}
              club={club}
              onPress={() => navigation.navigate(SignedInRoutes.Club, { clubId: club._id })}
            />
          ),
        )}
      </Grid>
    </Block>
  );
});

/**
 * Shared by the filled and the empty section, so both carry the same heading.
 */
const ClubsHeading = () => <Heading>{I18n.t('client.profileV2.headings.clubs')}</Heading>;

const NoClubs = () => (
  <Section>
    <ClubsHeading />
    <TextListContainer>
      <ListItem>{I18n.t('client.profileV2.emptyStates.clubs')}</ListItem>
    </TextListContainer>
  </Section>
);

/**
 * The name may be missing, and the tile then shows an empty text. Names are cut to 24 characters,
 * and their growth with the system's text size is limited, since the banner's height is fixed at
 * 88.
 */
const ClubPreview = ({ club, onPress }: { club: MyClub; onPress: () => void }) => (
  // The label contains the whole name, which is truncated in the tile.
  <Third accessibilityRole="button" accessibilityLabel={club.name} onPress={onPress}>
    <Tile>
      <ClubBanner
        source={{ uri: club.clubBanner }}
        height={88}
        overlayTransparency={0.666}
        style={{ backgroundColor: useTheme().flatInput }}
      />
      <Name maxFontSizeMultiplier={BAR_TEXT_LIMIT}>{truncate(club.name ?? '', 24)}</Name>
    </Tile>
  </Third>
);

const Block = styled(View)({ marginTop: spacing(1), marginBottom: spacing(2) });
const Grid = styled(View)({
  flexDirection: 'row',
  flexWrap: 'wrap',
  marginTop: spacing(1),
  // The same as on the left of each tile.
  paddingRight: spacing(1),
});
/**
 * React Native counts padding as part of the width, so three tiles still fit in a row. A margin
 * would push the third one to the next row.
 */
const Third = styled(Touchable)({
  width: `${100 / 3}%`,
  paddingLeft: spacing(1),
  paddingBottom: spacing(1),
});
/**
 * It has no banner to give it a height, so the height is set here. A count of 9 gives five clubs
 * and a 4 in this tile, 9 minus its index 5. A count of exactly 6 gives a 1.
 */
const MoreClubs = styled(Third)({ height: 100, alignItems: 'center', justifyContent: 'center' });
const MoreCount = styled(StatValue)({ fontSize: 28, lineHeight: 32 });
/**
 * Clips whatever reaches beyond the tile, such as a long name laid over the banner.
 */
const Tile = styled(View)((theme) => ({
  overflow: 'hidden',
  borderTopWidth: 4,
  borderColor: theme.buttonSecondary,
}));
/**
 * Lies over the banner without adding to the tile's height. The inset keeps it off the edges.
 */
const Name = styled(InterstateBold)({
  position: 'absolute',
  inset: spacing(0.5),
  fontSize: 16,
  lineHeight: 20,
  textTransform: 'uppercase',
  color: withAlpha(colors.white, 80),
});
