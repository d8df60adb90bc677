import { configService } from '@/core/config/configService';

/** The default timeout of a request. */
export const API_TIMEOUT_MS = configService.buildConfig.API_TIMEOUT_MS;
