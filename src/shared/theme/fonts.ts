import { Platform } from 'react-native';

// Only a browser takes a list of typefaces, and needs it while Brumo's own are still loading.
const family = (name: string) =>
  Platform.OS === 'web' ? `${name}, -apple-system, system-ui, "Segoe UI", Roboto, sans-serif` : name;

/** Each typeface is a family of its own: a font weight has no place beside it. */
export const Fonts = {
  INTERSTATE_CONDENSED_BOLD: family('BarlowCondensed-Bold'),
  INTERSTATE_BLACK: family('Overpass-Black'),
  OVERPASS_REGULAR: family('Overpass-Regular'),
  OVERPASS_EXTRA_LIGHT: family('Overpass-ExtraLight'),
  OVERPASS_BOLD: family('Overpass-Bold'),
};
