/*
 * Combines the Dutch client and server texts with date-fns' Dutch rules for dates.
 */
import { nl } from 'date-fns/locale/nl';
import server from '@/model/serverTexts/nl.json';
import { withSupportAddress } from '../supportAddress';
import client from './client.json';

export const texts = withSupportAddress({ client, server });
export const dateRules = nl;
