import { localDeployment } from './localDeployment';

/** The browser form always runs on the local services, which also serve its page. */
export const deployment = localDeployment(globalThis.location?.origin ?? 'http://localhost:4100');
