import { registerRootComponent } from 'expo';
import { Text } from 'react-native';

/** The smallest page that these packages allow. */
registerRootComponent(() => <Text>Empty</Text>);
