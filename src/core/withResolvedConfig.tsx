import { type ComponentType, useEffect, useState } from 'react';
import { configService } from './config/configService';
import type { AppConfig } from './config/defaults';
import { logger } from './logger';

interface WithConfig {
  readonly config: AppConfig;
}

/** Hands the configuration to a component that must not be drawn before the remote values are active. */
export function withResolvedConfig<P extends WithConfig>(Component: ComponentType<P>) {
  function Resolved(props: Omit<P, 'config'> & Partial<WithConfig>) {
    const [config, setConfig] = useState<AppConfig>();
    useEffect(() => {
      configService
        .getResolvedConfig()
        .then(setConfig)
        .catch((error: unknown) => logger.error(error));
    }, []);
    // What is left out of the props above is put back here, which TypeScript cannot follow.
    return config ? <Component {...({ config, ...props } as unknown as P)} /> : null;
  }
  return Object.assign(Resolved, Component);
}
