/** An overview of the names and records that application and server share. Import each from its own file. */
export * from './accountTypes';
export * from './channels';
export * from './commands';
export * from './community';
export * from './drawings';
export * from './entities';
export * from './eventCard';
export * from './feeds';
export * from './guidance';
export * from './mentions';
export * from './notifications';
export * from './paths';
export type * from './records';
export * from './routes';
export * from './serverOnly';
