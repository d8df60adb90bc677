import { pl } from 'date-fns/locale/pl';
import { withSupportAddress } from '../supportAddress';
import client from './client.json';
import server from './server.json';

export const texts = withSupportAddress({ client, server });
export const dateRules = pl;
