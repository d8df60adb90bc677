// Imported for its side effect: a phone may start Brumo only to deliver positions, and the recorder has to receive
// them.
import './recorder';

/** On phones the recorder is part of the first bundle. */
export const loadRecorder = async () => (await import('./recorder')).recorder;
