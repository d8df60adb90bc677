import { Paths } from '@/model/paths';
import { v2ApiUrl } from './urls';

export const recommendationEndpoint = v2ApiUrl + Paths.RECOMMENDATION;
