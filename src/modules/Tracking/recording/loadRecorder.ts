// By its path alone: a phone may start Brumo just to hand over positions, and the recorder has to hear them.
import './recorder';

/** Phones have it from the start. */
export const loadRecorder = async () => (await import('./recorder')).recorder;
