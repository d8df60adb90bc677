import { de } from 'date-fns/locale/de';
import { withSupportAddress } from '../supportAddress';
import client from './client.json';
import server from './server.json';

export const texts = withSupportAddress({ client, server });
export const dateRules = de;
