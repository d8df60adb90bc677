/** The legal documents that are part of the application. */
export * from './guidelines';
export * from './privacy';
export * from './terms';
