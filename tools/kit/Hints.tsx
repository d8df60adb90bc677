import { View } from 'react-native';
import { IconNames, ImageNames } from '@/model/drawings';
import { PopupActionRow, PopupHeroRow, PopupListRow, PopupTextRow } from '@/modules/Consumables/popupRows';
import { Group } from './Group';

const features = [IconNames.Bike, IconNames.Text, IconNames.More].map((icon) => ({ icon, text: icon }));

/** The components of the server's introduction cards. A card called "kit" has no texts in the application. */
export function Hints() {
  return (
    <Group title="The server's cards">
      <View style={{ maxWidth: 360 }}>
        <PopupHeroRow backgroundImage={ImageNames.HomeSplash} />
        <PopupTextRow loadKey="kit" title="The long way home" body="There is always another one." />
        <PopupListRow loadKey="kit" items={features} />
        <PopupActionRow loadKey="kit" actions={[{ text: 'Ride' }]} profileId="" onDidPress={() => {}} />
      </View>
    </Group>
  );
}
