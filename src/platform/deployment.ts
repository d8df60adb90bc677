import Constants from 'expo-constants';
import { type TurboModule, TurboModuleRegistry } from 'react-native';
import { type Deployment, localDeployment } from './localDeployment';

interface SourceCode extends TurboModule {
  getConstants(): { readonly scriptURL: string | null };
}

/**
 * A development build loads its script from the developer's computer, which also runs the local services.
 * This is that computer's host name.
 */
function developerHost(): string {
  const script = TurboModuleRegistry.get<SourceCode>('SourceCode')?.getConstants().scriptURL;
  return script?.match(/^http:\/\/([^/:]+)/)?.[1] ?? 'localhost';
}

const configuredDeployment = Constants.expoConfig?.extra?.deployment as Deployment | undefined;

/**
 * The services that this build uses: those of `config/deployment.json` if the file exists, else the local
 * ones.
 */
export const deployment: Deployment =
  configuredDeployment ?? localDeployment(`http://${developerHost()}:4100`);
