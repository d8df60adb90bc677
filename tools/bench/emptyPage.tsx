import { registerRootComponent } from 'expo';
import { Text } from 'react-native';

/** What no page can do without. */
registerRootComponent(() => <Text>Empty</Text>);
