import { es } from 'date-fns/locale/es';
import { withSupportAddress } from '../supportAddress';
import client from './client.json';
import server from './server.json';

export const texts = withSupportAddress({ client, server });
export const dateRules = es;
