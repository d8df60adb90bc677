declare module 'react-native-web/dist/exports/createElement' {
  /** Draws an element of the page from the inputs that views and texts take. */
  export default function createElement(tag: string, props: object): import('react').ReactElement;
}

declare module 'react-native-web/dist/exports/Text/TextAncestorContext' {
  /** Whether what is drawn stands inside a text. */
  const TextAncestorContext: import('react').Context<boolean>;
  export default TextAncestorContext;
}
