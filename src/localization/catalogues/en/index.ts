/*
 * Combines the English client and server texts, whose shape types the translation keys, with US
 * date rules.
 */
import { enUS } from 'date-fns/locale/en-US';
import server from '@/model/serverTexts/en.json';
import { withSupportAddress } from '../supportAddress';
import client from './client.json';

export const texts = withSupportAddress({ client, server });
export const dateRules = enUS;
