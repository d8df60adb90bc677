import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { DomainObjects, GarageLocations } from '@/model/entities';
import { SignedInRoutes } from '@/model/routes';
import { Touchable } from '@/shared/components/Touchable';
import { Icon } from '@/shared/icons/Icon';
import { StatValue, Subtitle } from '@/shared/profile/profileParts';
import { useProfile } from '@/shared/profile/useProfile';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';

const tiles = [
  { section: DomainObjects.Gear, text: 'gearList', icon: IconNames.Jacket, route: SignedInRoutes.GearList },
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

/** How much of everything else a rider has. Visitors don't see what there is nothing of. */
export function Previews({ profileId }: { profileId: string }) {
  const { profile, ownedByMe } = useProfile(profileId);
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
            <Icon name={icon} size={48} />
            <StatValue>{count}</StatValue>
            <Subtitle>{I18n.t(`client.profileV2.previews.${text}`)}</Subtitle>
          </Tile>
        );
      })}
    </Grid>
  );
}

const Grid = styled(View)({ flexDirection: 'row', flexWrap: 'wrap', gap: spacing(1), margin: spacing(2) });
const Tile = styled(Touchable)((theme) => ({
  flexBasis: '45%',
  flexGrow: 1,
  alignItems: 'center',
  padding: spacing(2),
  borderRadius: spacing(1),
  backgroundColor: theme.background,
}));
