import { fr } from 'date-fns/locale/fr';
import server from '@/model/serverTexts/fr.json';
import { withSupportAddress } from '../supportAddress';
import client from './client.json';

export const texts = withSupportAddress({ client, server });
export const dateRules = fr;
