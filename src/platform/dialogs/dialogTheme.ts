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
  /** The ground of a form control. */
  readonly field: string;
}

export type DialogScheme = 'light' | 'dark';

const themes: Record<DialogScheme, DialogTheme> = {
  light: {
    surface: '#FFFFFF',
    pressed: '#EDEEF1',
    hairline: '#D9DBE0',
    text: '#16181D',
    subtleText: '#626873',
    action: '#0B62D6',
    destructive: '#C9252D',
    backdrop: 'rgba(12, 14, 18, 0.42)',
    field: '#F1F2F5',
  },
  dark: {
    surface: '#25272C',
    pressed: '#34373E',
    hairline: '#3D4048',
    text: '#F4F5F7',
    subtleText: '#A6ABB5',
    action: '#6DB0FF',
    destructive: '#FF7A78',
    backdrop: 'rgba(0, 0, 0, 0.6)',
    field: '#2F3238',
  },
};

/** Sizes in points. */
export const dialogSizes = { radius: 14, target: 44, row: 56, gap: 8, padding: 20 } as const;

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
