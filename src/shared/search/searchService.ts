import { configService } from '@/core/config/configService';
import { createSearchClient } from '@/platform/searchClient';

const { INSTANT_SEARCH_APP_ID, INSTANT_SEARCH_API_KEY } = configService.buildConfig;

/** The client for riders, clubs, places, hashtags, motorcycles and skills. */
export const searchService = createSearchClient(INSTANT_SEARCH_APP_ID, INSTANT_SEARCH_API_KEY);
