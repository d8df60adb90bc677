declare module 'react-native-web/dist/exports/createElement' {
  /** Creates a DOM element from the props of views and texts. */
  export default function createElement(tag: string, props: object): import('react').ReactElement;
}

declare module 'react-native-web/dist/exports/Text/TextAncestorContext' {
  /** Whether a component is rendered inside a `Text`. */
  const TextAncestorContext: import('react').Context<boolean>;
  export default TextAncestorContext;
}
