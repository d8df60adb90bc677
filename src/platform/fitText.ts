/** For a text of one line that has to be read whole: these inputs make it smaller where there is too little room. */
export const fitText = { numberOfLines: 1, adjustsFontSizeToFit: true, minimumFontScale: 0.45 } as const;
