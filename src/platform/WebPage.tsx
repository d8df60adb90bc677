import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { WebView } from 'react-native-webview';
import { openURL } from './links';

export interface WebPageHandle {
  /** Runs a script in the page. In browsers this only works for pages given as `html`. */
  injectJavaScript: (script: string) => void;
}

export interface WebPageProps {
  ref?: Ref<WebPageHandle>;
  /** Either the page's address or, as `html`, its content. */
  url?: string;
  html?: string;
  /** For screen readers. */
  label: string;
  onLoadEnd?: () => void;
  /** Called with each text that the page sends with `window.ReactNativeWebView.postMessage(text)`. */
  onMessage?: (text: string) => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * A web page inside a screen. Links to other sites open in the rider's browser. In the browser build, a page
 * given as `url` decides itself where its links open.
 */
export function WebPage({ ref, url, html = '', label, onLoadEnd, onMessage, style }: WebPageProps) {
  const page = url ?? html;
  const view = useRef<WebView>(null);
  const loadedPage = useRef<string>(undefined);
  /** How often the system has ended the page's process, as it does in the background to free memory. */
  const [terminationCount, setTerminationCount] = useState(0);

  useImperativeHandle(ref, () => ({
    injectJavaScript: (script) => view.current?.injectJavaScript(script),
  }));

  /** Replaces the view, which would stay blank. A page whose process ends while it loads is not loaded again. */
  function replaceView() {
    if (loadedPage.current === undefined) return;
    loadedPage.current = undefined;
    setTerminationCount((count) => count + 1);
  }

  return (
    <WebView
      key={terminationCount}
      ref={view}
      source={url ? { uri: url } : { html }}
      originWhitelist={['*']}
      accessibilityLabel={label}
      style={style}
      onLoadEnd={() => {
        loadedPage.current = page;
        onLoadEnd?.();
      }}
      onContentProcessDidTerminate={replaceView}
      onRenderProcessGone={replaceView}
      onMessage={(event) => onMessage?.(event.nativeEvent.data)}
      onOpenWindow={(event) => openOutside(event.nativeEvent.targetUrl)}
      onShouldStartLoadWithRequest={(request) => {
        // While the page loads, other addresses are redirects.
        const isLoading = loadedPage.current !== page;
        // Android only asks about the top frame, and leaves this field undefined.
        const isInnerFrame = request.isTopFrame === false;
        const opensHere = isLoading || isInnerFrame || originOf(request.url) === originOf(url);
        if (!opensHere) openOutside(request.url);
        return opensHere;
      }}
    />
  );
}

function openOutside(url: string): void {
  // Links that no application can open do nothing, as in a browser.
  openURL(url).catch(() => {});
}

function originOf(url = 'about:blank'): string | undefined {
  return /^[a-z][a-z0-9+.-]*:(\/\/[^/?#]*)?/i.exec(url)?.[0];
}
