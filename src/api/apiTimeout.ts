import { configService } from '@/core/config/configService';

/** How long a request may take unless it says otherwise. A remote change counts from the next start on. */
export const API_TIMEOUT_MS = configService.unsafeConfig().API_TIMEOUT_MS;
