import { enUS } from 'date-fns/locale/en-US';
import { withSupportAddress } from '../supportAddress';
import client from './client.json';
import server from './server.json';

export const texts = withSupportAddress({ client, server });
export const dateRules = enUS;
