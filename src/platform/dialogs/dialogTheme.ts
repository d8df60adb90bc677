import { Platform, useColorScheme } from 'react-native';

/** The look of what this layer draws itself. The application's own theme lives in a higher layer. */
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
  /** What lies over the screen behind a dialog. */
  readonly backdrop: string;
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
    backdrop: 'rgba(0, 0, 0, 0.5)',
  },
  dark: {
    surface: '#202020',
    pressed: '#343434',
    hairline: '#4E4E4E',
    text: '#E8E8E8',
    subtleText: '#B4B4B4',
    action: '#5CA3CB',
    destructive: '#FF7A78',
    backdrop: 'rgba(0, 0, 0, 0.6)',
  },
};

/** Sizes in points. */
export const dialogSizes = { radius: 8, target: 44, row: 56, gap: 8, padding: 20 } as const;

// Only a browser takes a list of typefaces. A phone that lacks the named one uses the system's.
const fallback = Platform.OS === 'web' ? ', -apple-system, system-ui, "Segoe UI", Roboto, sans-serif' : '';

export const dialogFonts = {
  regular: { fontFamily: `Overpass-Regular${fallback}` },
  // The typeface is bold by itself; a weight from 600 on would make browsers thicken it once more.
  bold: { fontFamily: `Overpass-Bold${fallback}`, fontWeight: '500' },
} as const;

export function useDialogTheme(scheme?: DialogScheme): DialogTheme {
  const system = useColorScheme();
  return themes[scheme ?? (system === 'dark' ? 'dark' : 'light')];
}
