/** Sets the theme of the browser's own controls, such as scroll bars. */
export const setDefaultNightMode: typeof import('./nightMode').setDefaultNightMode = (isNight) => {
  document.documentElement.style.colorScheme = isNight ? 'dark' : 'light';
};
