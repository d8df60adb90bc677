/*
 * Combines the Italian client and server texts with date-fns' Italian rules for dates.
 */
import { it } from 'date-fns/locale/it';
import server from '@/model/serverTexts/it.json';
import { withSupportAddress } from '../supportAddress';
import client from './client.json';

export const texts = withSupportAddress({ client, server });
export const dateRules = it;
