export { ConfigProvider, configContext, useConfig } from './ConfigProvider';
export { ConfigService, configService } from './configService';
export type { AppConfig } from './defaults';
