import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { DomainObjects, GarageLocations } from '@/model/entities';
import { SignedInRoutes } from '@/model/routes';
import { Touchable } from '@/shared/components/Touchable';
import { Icon } from '@/shared/icons/Icon';
import { HORIZONTAL_PADDING } from '@/shared/media/sizes';
import { StatValue, Subtitle } from '@/shared/profile/profileParts';
import { useProfile } from '@/shared/profile/useProfile';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';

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
  const { textFaint } = useTheme();
  const navigation = useNavigation();
  return (
    <Grid>
      {tiles.map(({ section, text, icon, route }) => {
        const count = profile.previews[section]?.count ?? 0;
        if (!count && !ownedByMe) return null;
        const open = () => {
          if (section === DomainObjects.Event)
            Analytics.logEvent(Prefixes.PROFILE).view_events().sendWithParameters({ profileId });
          navigation.navigate(route, { profileId });
        };
        return (
          <Tile key={section} accessibilityRole="button" onPress={open}>
            <Icon name={icon} size={64} color={textFaint} style={besideNumber} />
            <StatValue>{count}</StatValue>
            <Subtitle textTransform="uppercase" mb={0}>
              {I18n.t(`client.profileV2.previews.${text}`)}
            </Subtitle>
          </Tile>
        );
      })}
    </Grid>
  );
}

const Grid = styled(View)({
  flexDirection: 'row',
  flexWrap: 'wrap',
  gap: HORIZONTAL_PADDING,
  marginHorizontal: HORIZONTAL_PADDING,
  marginBottom: HORIZONTAL_PADDING,
});
/** Beside the number, since a long word below it needs the full width. */
const besideNumber = { position: 'absolute', top: -spacing(0.5), right: spacing(0.5) } as const;
const Tile = styled(Touchable)((theme) => ({
  flexBasis: '40%',
  flexGrow: 1,
  padding: spacing(1.5),
  borderRadius: spacing(1),
  overflow: 'hidden',
  backgroundColor: theme.background,
}));
