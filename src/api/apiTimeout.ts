import { configService } from '@/core/config/configService';

/** The default timeout of a request. A new value in the remote configuration takes effect at the next start. */
export const API_TIMEOUT_MS = configService.unsafeConfig().API_TIMEOUT_MS;
