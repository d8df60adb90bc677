import { createContext } from 'react';

/** The post or the comment whose text is drawn. */
export const SourceContext = createContext<string | null>(null);
