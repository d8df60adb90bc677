/** The colours of the holiday mode. */
export const holidays = {
  white: '#FFFFFF',
  pink: '#F5624D',
  green: '#006837',
  red: '#B22524',
  darkGreen: '#0F8A5F',
  lightBlue: '#DFF4FF',
  blue: '#235E6F',
  purple: '#241B30',
};
