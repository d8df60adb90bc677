import { Platform, useColorScheme } from 'react-native';

/** Colours of the components in this layer. The application's own theme belongs to a higher layer. */
export interface DialogTheme {
  /** The card of a dialog. */
  readonly surface: string;
  /** A pressed button. */
  readonly pressed: string;
  readonly hairline: string;
  readonly text: string;
  readonly subtleText: string;
  readonly action: string;
  readonly destructive: string;
}

export type DialogScheme = 'light' | 'dark';

const themes: Record<DialogScheme, DialogTheme> = {
  light: {
    surface: '#FFFFFF',
    pressed: '#EEEEEE',
    hairline: '#CECECE',
    text: '#202020',
    subtleText: '#686868',
    action: '#264D6C',
    destructive: '#B22524',
  },
  dark: {
    surface: '#202020',
    pressed: '#343434',
    hairline: '#4E4E4E',
    text: '#E8E8E8',
    subtleText: '#B4B4B4',
    action: '#5CA3CB',
    destructive: '#FF7A78',
  },
};

/** Sizes in points. */
export const dialogSizes = { radius: 8, target: 44, row: 56, gap: 8, padding: 20 } as const;

// Only browsers support a list of fonts. Phones use the system's font if the named one is missing.
const fallback = Platform.OS === 'web' ? ', -apple-system, system-ui, "Segoe UI", Roboto, sans-serif' : '';

export const dialogFonts = {
  regular: { fontFamily: `Overpass-Regular${fallback}` },
  // The font itself is bold. With a weight of 600 or more, browsers would embolden it again.
  bold: { fontFamily: `Overpass-Bold${fallback}`, fontWeight: '500' },
} as const;

export function useDialogTheme(scheme?: DialogScheme): DialogTheme {
  const system = useColorScheme();
  return themes[scheme ?? (system === 'dark' ? 'dark' : 'light')];
}
