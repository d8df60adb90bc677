/** An overview of the calls to the server. Import each from its own file: this one loads them all. */
export * from './actions';
export * from './activities';
export * from './bikes';
export * from './consumables';
export * from './events';
export * from './geocoding';
export * from './notifications';
export * from './posts';
export * from './profiles';
export * from './reports';
export * from './session';
export * from './sharing';
export { startupCache } from './startupCache';
export * from './unused/ownProfile';
export * from './uploads';
