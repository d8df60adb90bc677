import { createContext } from 'react';

/** The id of the post or the comment that contains the text. */
export const SourceContext = createContext<string | null>(null);
