import { pt } from 'date-fns/locale/pt';
import { withSupportAddress } from '../supportAddress';
import client from './client.json';
import server from './server.json';

export const texts = withSupportAddress({ client, server });
export const dateRules = pt;
