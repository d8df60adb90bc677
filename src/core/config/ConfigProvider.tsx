import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { cleanError } from '@/core/cleanError';
import { crashReports } from '@/platform/crashReports';
import { configService } from './configService';
import type { AppConfig } from './defaults';

interface ConfigActions {
  /** Overrides values for the components until the next activation. */
  readonly set: (values: Partial<AppConfig>) => void;
  readonly addLayer: (name: string) => void;
  readonly clearLayer: () => void;
}

/** Outside the provider it contains the initial values, and no actions. */
export const configContext = createContext<AppConfig & Partial<ConfigActions>>(configService.buildConfig);

/** The configuration for a component, which renders again when remote values change. */
export const useConfig = () => useContext(configContext);

export function ConfigProvider({ children }: { readonly children: ReactNode }) {
  const [config, setConfig] = useState(() => configService.unsafeConfig());

  useEffect(() => {
    const refresh = () => setConfig(changedBy(configService.unsafeConfig()));
    const unsubscribe = configService.subscribe(refresh);
    configService
      .getResolvedConfig()
      .then(refresh)
      .catch((error: unknown) => crashReports.captureException(cleanError(error)));
    return unsubscribe;
  }, []);

  const actions: ConfigActions = {
    set: (values) => setConfig(changedBy(values)),
    addLayer: (name) => void configService.setActiveLayer(name),
    clearLayer: () => void configService.clearActiveLayer(),
  };
  return <configContext.Provider value={{ ...config, ...actions }}>{children}</configContext.Provider>;
}

/** Returns the same object for equal values, so that nothing is rendered again. */
const changedBy = (values: Partial<AppConfig>) => (config: AppConfig) => {
  const current: Readonly<Record<string, unknown>> = config;
  const isEqual = Object.entries(values).every(([key, value]) => Object.is(current[key], value));
  return isEqual ? config : { ...config, ...values };
};
