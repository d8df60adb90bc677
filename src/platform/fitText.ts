/** Props for a one-line text that must not be cut: its font shrinks to fit. */
export const fitText = { numberOfLines: 1, adjustsFontSizeToFit: true, minimumFontScale: 0.45 } as const;
