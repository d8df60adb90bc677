import { localDeployment } from './localDeployment';

/** The browser build always uses the local services, which also serve its page. */
export const deployment = localDeployment(globalThis.location?.origin ?? 'http://localhost:4100');
