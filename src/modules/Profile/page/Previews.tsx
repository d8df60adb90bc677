/*
 * Turns a fixed table of four sections into a grid with two tiles to a row. For each entry,
 * `Previews` takes the section's count from the rider's `previews`, leaves the tile out if a
 * visitor would only see a zero, and otherwise links it to the entry's list screen with the same
 * `profileId`. The component keeps no state: counts and ownership come from `useProfile`, so the
 * tiles follow the profile.
 */
import { useNavigation } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { DomainObjects, GarageLocations } from '@/model/entities';
import { SignedInRoutes } from '@/model/routes';
import { Touchable } from '@/shared/components/Touchable';
import { Icon } from '@/shared/icons/Icon';
import { StatValue, Subtitle } from '@/shared/profile/profileParts';
import { useProfile } from '@/shared/profile/useProfile';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { withAlpha } from '@/shared/theme/withAlpha';

/**
 * The order here is the order on the page. `section` is both the key into `previews` and the React
 * key, so it must be unique. `as const` keeps each `text` and `route` a literal type for the
 * translation key and `navigate`.
 */
const tiles = [
  {
    section: DomainObjects.Gear,
    text: 'gearList',
    icon: IconNames.Jacket,
    route: SignedInRoutes.GearList,
  },
  {
    section: GarageLocations.WISHLIST,
    text: 'wishlist',
    icon: IconNames.Gift,
    route: SignedInRoutes.WishlistList,
  },
  {
    section: DomainObjects.Activity,
    text: 'rides',
    icon: IconNames.Tracking,
    route: SignedInRoutes.PastActivities,
  },
  {
    section: DomainObjects.Event,
    text: 'events',
    icon: IconNames['Event-outline'],
    route: SignedInRoutes.EventList,
  },
] as const;

/** Tiles with the number of items in each of a rider's lists. Visitors don't see empty lists. */
export function Previews({ profileId }: { profileId: string }) {
  const { profile, ownedByMe } = useProfile(profileId);
  const { textFaint, deepBackground, background } = useTheme();
  const navigation = useNavigation();
  return (
    <Grid>
      {tiles.map(({ section, text, icon, route }) => {
        // A section missing from `previews` counts as 0: its owner sees a tile with "0", a visitor
        // sees none.
        const count = profile.previews[section]?.count ?? 0;
        if (!count && !ownedByMe) return null;
        const open = () => {
          // Of the four tiles, only the one for events logs an event here, before it navigates.
          if (section === DomainObjects.Event)
            Analytics.logEvent(Prefixes.PROFILE).view_events().sendWithParameters({ profileId });
          navigation.navigate(route, { profileId });
        };
        return (
          <Half key={section}>
            <Tile accessibilityRole="button" onPress={open}>
              <LinearGradient
                colors={[deepBackground, withAlpha(background, 60)]}
                style={StyleSheet.absoluteFill}
              />
              <View>
                <BehindTexts>
                  <Icon name={icon} size={96} color={textFaint} />
                </BehindTexts>
                <StatValue style={{ textAlign: 'center' }}>{count}</StatValue>
                <Subtitle align="center" textTransform="uppercase" mb={0}>
                  {I18n.t(`client.profileV2.previews.${text}`)}
                </Subtitle>
              </View>
            </Tile>
          </Half>
        );
      })}
    </Grid>
  );
}

/**
 * Tiles that are left out leave no gap: three remaining ones wrap into a row of two and a row of
 * one.
 */
const Grid = styled(View)({ flexDirection: 'row', flexWrap: 'wrap' });
const Half = styled(View)({ width: '50%', padding: 5 });
/**
 * Clips the part of the icon that sticks out of the tile.
 */
const Tile = styled(Touchable)({ minHeight: 130, justifyContent: 'center', overflow: 'hidden' });
/**
 * Taken out of the layout, so the large icon doesn't push the texts down. It comes before them in
 * the tree and is therefore drawn behind them.
 */
const BehindTexts = styled(View)({ position: 'absolute', top: -24, left: 0, right: 0, alignItems: 'center' });
