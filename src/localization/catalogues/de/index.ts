/*
 * Combines the German client and server texts with date-fns' German rules for dates.
 */
import { de } from 'date-fns/locale/de';
import server from '@/model/serverTexts/de.json';
import { withSupportAddress } from '../supportAddress';
import client from './client.json';

export const texts = withSupportAddress({ client, server });
export const dateRules = de;
