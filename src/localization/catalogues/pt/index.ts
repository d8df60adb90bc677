/*
 * Combines the Portuguese client and server texts with date-fns' rules for European Portuguese.
 */
import { pt } from 'date-fns/locale/pt';
import server from '@/model/serverTexts/pt.json';
import { withSupportAddress } from '../supportAddress';
import client from './client.json';

export const texts = withSupportAddress({ client, server });
export const dateRules = pt;
