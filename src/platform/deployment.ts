import Constants from 'expo-constants';
import { type Deployment, localDeployment } from './localDeployment';

const built = Constants.expoConfig?.extra?.deployment as Deployment | undefined;

/** What this build talks to: a real deployment where `config/deployment.json` describes one, else the local services. */
export const deployment: Deployment = built ?? localDeployment('http://localhost:4100');
