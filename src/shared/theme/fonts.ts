import { Platform } from 'react-native';

// Browsers need fallback fonts while Brumo's own are loading. Phones accept only one.
const family = (name: string) =>
  Platform.OS === 'web' ? `${name}, -apple-system, system-ui, "Segoe UI", Roboto, sans-serif` : name;

/** Each weight is a font family of its own: don't set a font weight as well. */
export const Fonts = {
  INTERSTATE_CONDENSED_BOLD: family('BarlowCondensed-Bold'),
  INTERSTATE_BLACK: family('Overpass-Black'),
  OVERPASS_REGULAR: family('Overpass-Regular'),
  OVERPASS_EXTRA_LIGHT: family('Overpass-ExtraLight'),
  OVERPASS_BOLD: family('Overpass-Bold'),
};
