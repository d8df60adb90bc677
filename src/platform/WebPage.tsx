import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { WebView } from 'react-native-webview';
import { openURL } from './links';

export interface WebPageHandle {
  /** Runs a script in the page. */
  injectJavaScript: (script: string) => void;
}

export interface WebPageProps {
  ref?: Ref<WebPageHandle>;
  html: string;
  /** For screen readers. */
  label: string;
  onLoadEnd?: () => void;
  /** Called with each text that the page sends with `window.ReactNativeWebView.postMessage(text)`. */
  onMessage?: (text: string) => void;
}

/** A page of the application's own inside a screen. Its links open in the rider's browser. */
export function WebPage({ ref, html, label, onLoadEnd, onMessage }: WebPageProps) {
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
      source={{ html }}
      originWhitelist={['*']}
      accessibilityLabel={label}
      onLoadEnd={() => {
        loadedPage.current = html;
        onLoadEnd?.();
      }}
      onContentProcessDidTerminate={replaceView}
      onRenderProcessGone={replaceView}
      onMessage={(event) => onMessage?.(event.nativeEvent.data)}
      onOpenWindow={(event) => openOutside(event.nativeEvent.targetUrl)}
      onShouldStartLoadWithRequest={(request) => {
        // While the page loads, other addresses are redirects.
        const isLoading = loadedPage.current !== html;
        // Android only asks about the top frame, and leaves this field undefined.
        const isInnerFrame = request.isTopFrame === false;
        const opensHere = isLoading || isInnerFrame || request.url.startsWith('about:');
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
