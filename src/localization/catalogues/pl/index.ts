/*
 * Combines the Polish client and server texts with date-fns' Polish rules for dates.
 */
import { pl } from 'date-fns/locale/pl';
import server from '@/model/serverTexts/pl.json';
import { withSupportAddress } from '../supportAddress';
import client from './client.json';

export const texts = withSupportAddress({ client, server });
export const dateRules = pl;
