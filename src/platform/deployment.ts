import Constants from 'expo-constants';
import { Platform } from 'react-native';
import { type Deployment, localDeployment } from './localDeployment';

/** A phone reaches the computer that built it: an Android emulator under this address, the iOS one as itself. */
const computer = Platform.OS === 'android' ? 'http://10.0.2.2:4100' : 'http://localhost:4100';

const built = Constants.expoConfig?.extra?.deployment as Deployment | undefined;

/** What this build talks to: a real deployment where `config/deployment.json` describes one, else the local services. */
export const deployment: Deployment = built ?? localDeployment(computer);
