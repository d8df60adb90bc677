import { StyleSheet } from 'react-native';
import { colors } from './colors';

/** The colours by purpose. Their values depend on the theme. */
export interface ThemeConfig {
  /** The page behind everything. */
  readonly deepBackground: string;
  /** Navigation headers, the tab bar, and surfaces laid over the page. */
  readonly background: string;
  readonly sheetBackground: string;
  readonly rowBackground: string;
  readonly rowHighlighted: string;
  readonly cardBackground: string;
  readonly navHeader: string;
  readonly buttonPrimary: string;
  readonly buttonSecondary: string;
  readonly buttonActive: string;
  readonly buttonDisabled: string;
  readonly buttonFaint: string;
  readonly textDefault: string;
  readonly textHighContrast: string;
  readonly textLowContrast: string;
  readonly textFaint: string;
  /** The background of highlighted text. */
  readonly textHighlight: string;
  /** This and the next one: texts on surfaces that are dark in both themes. */
  readonly textNegative: string;
  readonly textNegativeHighContrast: string;
  /** This and the next one: the error and the hint below a form control. */
  readonly textWarning: string;
  readonly textHint: string;
  readonly textButtonPrimary: string;
  /** `buttonPrimary`, adjusted for small text. */
  readonly textButtonInline: string;
  readonly textButtonSecondary: string;
  readonly textButtonActive: string;
  /** For disabled controls: fainter than any other text. */
  readonly textButtonDisabled: string;
  readonly iconDefault: string;
  readonly iconHighlight: string;
  readonly error: string;
  readonly success: string;
  readonly border: string;
  /** The thinnest line that the screen can display. */
  readonly borderWidth: number;
  readonly notificationBar: string;
  readonly flatInput: string;
  readonly transparent: string;
  readonly imageOverlayColor: string;
  readonly shadow: string;
  /** Hashtags and mentions in a text. */
  readonly hashtagText: string;
  readonly premium: string;
  readonly nearBackground: string;
  readonly headerText: string;
  readonly toast: string;
}

/**
 * Texts need a contrast of 4.5 : 1. So `headerText`, `textLowContrast`, `textButtonPrimary` and `hashtagText` are darker
 * than the same colours elsewhere, and so is `success`, on which white text lies.
 */
const light: ThemeConfig = {
  deepBackground: colors.bgLight,
  background: colors.white,
  sheetBackground: colors.bgLight,
  rowBackground: colors.bgLight,
  rowHighlighted: colors.lightBlue,
  cardBackground: colors.bgLight,
  navHeader: colors.bgLight,
  buttonPrimary: colors.red2,
  buttonSecondary: colors.blue2,
  buttonActive: colors.black,
  buttonDisabled: colors.darkGray,
  buttonFaint: colors.gray3,
  textDefault: colors.gray8,
  textHighContrast: colors.gray9,
  textLowContrast: colors.gray6,
  textFaint: colors.gray2,
  textHighlight: colors.gray2,
  textNegative: colors.lightGray,
  textNegativeHighContrast: colors.white,
  textWarning: colors.orange3,
  textHint: colors.blue3,
  textButtonPrimary: colors.blue3,
  textButtonInline: colors.red2,
  textButtonSecondary: colors.gray7,
  textButtonActive: colors.white,
  textButtonDisabled: colors.gray4,
  iconDefault: colors.black,
  iconHighlight: colors.blue2,
  error: colors.red2,
  success: colors.green3,
  border: colors.lightGray,
  borderWidth: StyleSheet.hairlineWidth,
  notificationBar: colors.nearBlack,
  flatInput: colors.offWhite,
  transparent: colors.transparent,
  imageOverlayColor: colors.black,
  shadow: colors.black,
  hashtagText: colors.blue3,
  premium: colors.gold,
  nearBackground: colors.bgLight,
  headerText: colors.gray9,
  toast: colors.gray7,
};

/**
 * For the same contrast, also on cards and highlighted rows, `headerText`, `textLowContrast`, `textButtonPrimary`,
 * `textButtonSecondary`, `textNegative` and `hashtagText` are lighter here. `success` and `notificationBar` are darker,
 * since white text lies on them.
 */
const dark: ThemeConfig = {
  deepBackground: colors.bgDark,
  background: colors.black,
  sheetBackground: colors.gray8,
  rowBackground: colors.bgDark,
  rowHighlighted: colors.gray9,
  cardBackground: colors.bgDark,
  navHeader: colors.bgDark,
  buttonPrimary: colors.red2,
  buttonSecondary: colors.blue2,
  buttonActive: colors.red2,
  buttonDisabled: colors.white,
  buttonFaint: colors.gray8,
  textDefault: colors.gray2,
  textHighContrast: colors.nearWhite,
  textLowContrast: colors.gray4,
  textFaint: colors.gray8,
  textHighlight: colors.gray8,
  textNegative: colors.white,
  textNegativeHighContrast: colors.white,
  textWarning: colors.orange1,
  textHint: colors.blue1,
  textButtonPrimary: colors.blue1,
  textButtonInline: colors.error,
  textButtonSecondary: colors.gray4,
  textButtonActive: colors.black,
  textButtonDisabled: colors.gray6,
  iconDefault: colors.gray5,
  iconHighlight: colors.blue2,
  error: colors.red2,
  success: colors.green3,
  border: colors.darkGray,
  borderWidth: StyleSheet.hairlineWidth,
  notificationBar: colors.orange2,
  flatInput: colors.gray9,
  transparent: colors.transparent,
  imageOverlayColor: colors.black,
  shadow: colors.gray7,
  hashtagText: colors.blue1,
  premium: colors.gold,
  nearBackground: colors.bgDark,
  headerText: colors.gray1,
  toast: colors.gray6,
};

export const staticThemeConfigs = { light, dark };
