/** Makes what the browser draws itself, such as scroll bars and date fields, dark or light. */
export const setDefaultNightMode: typeof import('./nightMode').setDefaultNightMode = (isNight) => {
  document.documentElement.style.colorScheme = isNight ? 'dark' : 'light';
};
