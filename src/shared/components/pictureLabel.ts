/**
 * Props for the view around a picture with a meaning, such as a badge. Without them, React Native would remove the view
 * on phones, and its label with it.
 */
export const pictureLabel = (label: string) =>
  ({ role: 'img', 'aria-label': label, collapsable: false }) as const;
