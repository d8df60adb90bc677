/*
 * Combines the Spanish client and server texts with date-fns' Spanish rules for dates.
 */
import { es } from 'date-fns/locale/es';
import server from '@/model/serverTexts/es.json';
import { withSupportAddress } from '../supportAddress';
import client from './client.json';

export const texts = withSupportAddress({ client, server });
export const dateRules = es;
