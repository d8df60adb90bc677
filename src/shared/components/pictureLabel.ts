/**
 * Props for the view around a picture that says something, such as a badge. React Native would otherwise remove such a
 * view on phones, and its label with it.
 */
export const pictureLabel = (label: string) =>
  ({ role: 'img', 'aria-label': label, collapsable: false }) as const;
