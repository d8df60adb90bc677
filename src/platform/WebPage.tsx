import { type Ref, useImperativeHandle, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { WebView } from 'react-native-webview';
import { openURL } from './links';

export interface WebPageHandle {
  /** Runs a script in the page. In a browser only pages given as `html` can be reached. */
  injectJavaScript: (script: string) => void;
}

export interface WebPageProps {
  ref?: Ref<WebPageHandle>;
  /** Either an address or the page itself. */
  url?: string;
  html?: string;
  /** What a screen reader calls the page. */
  label: string;
  onLoadEnd?: () => void;
  /** A text that the page sent with `window.ReactNativeWebView.postMessage(text)`. */
  onMessage?: (text: string) => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * A web page inside a screen. Links that lead away from it open in the rider's browser; there, a page given
 * as `url` decides itself where its links open.
 */
export function WebPage({ ref, url, html = '', label, onLoadEnd, onMessage, style }: WebPageProps) {
  const page = url ?? html;
  const view = useRef<WebView>(null);
  const loadedPage = useRef<string>(undefined);

  useImperativeHandle(ref, () => ({
    injectJavaScript: (script) => view.current?.injectJavaScript(script),
  }));

  return (
    <WebView
      ref={view}
      source={url ? { uri: url } : { html }}
      originWhitelist={['*']}
      accessibilityLabel={label}
      style={style}
      onLoadEnd={() => {
        loadedPage.current = page;
        onLoadEnd?.();
      }}
      onMessage={(event) => onMessage?.(event.nativeEvent.data)}
      onOpenWindow={(event) => openOutside(event.nativeEvent.targetUrl)}
      onShouldStartLoadWithRequest={(request) => {
        // Until the page is there, other addresses are stations on the way to it.
        const arriving = loadedPage.current !== page;
        // Android asks about the page itself only, and leaves this field out.
        const isInnerFrame = request.isTopFrame === false;
        const stays = arriving || isInnerFrame || originOf(request.url) === originOf(url);
        if (!stays) openOutside(request.url);
        return stays;
      }}
    />
  );
}

function openOutside(url: string): void {
  // A link that nothing on the phone can open does what it does in a browser: nothing.
  openURL(url).catch(() => {});
}

function originOf(url = 'about:blank'): string | undefined {
  return /^[a-z][a-z0-9+.-]*:(\/\/[^/?#]*)?/i.exec(url)?.[0];
}
