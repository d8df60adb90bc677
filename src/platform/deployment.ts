import Constants from 'expo-constants';
import { type TurboModule, TurboModuleRegistry } from 'react-native';
import { type Deployment, localDeployment } from './localDeployment';

interface SourceCode extends TurboModule {
  getConstants(): { readonly scriptURL: string | null };
}

/** A development build has its script from the computer that also runs the local services. A phone finds it by that name. */
function developersComputer(): string {
  const script = TurboModuleRegistry.get<SourceCode>('SourceCode')?.getConstants().scriptURL;
  return script?.match(/^http:\/\/([^/:]+)/)?.[1] ?? 'localhost';
}

const built = Constants.expoConfig?.extra?.deployment as Deployment | undefined;

/** What this build talks to: a real deployment where `config/deployment.json` describes one, else the local services. */
export const deployment: Deployment = built ?? localDeployment(`http://${developersComputer()}:4100`);
