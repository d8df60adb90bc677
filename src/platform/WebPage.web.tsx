import { type CSSProperties, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { WebPageProps } from './WebPage';

export type { WebPageHandle, WebPageProps } from './WebPage';

/** The page runs in a sandboxed frame without access to the application's page and storage. */
export function WebPage(props: WebPageProps) {
  // Each page gets a new frame, so that no script reaches the wrong page.
  return <PageFrame key={props.html} {...props} />;
}

function PageFrame({ ref, html, label, onLoadEnd, onMessage }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [scripts] = useState(() => Promise.withResolvers<MessagePort>());

  useImperativeHandle(ref, () => ({
    injectJavaScript: (script) => void scripts.promise.then((port) => port.postMessage(script)),
  }));

  const onWindowMessage = useEffectEvent((event: MessageEvent<unknown>) => {
    if (!frame.current || event.source !== frame.current.contentWindow) return;
    if (event.ports[0]) scripts.resolve(event.ports[0]);
    else if (typeof event.data === 'string') onMessage?.(event.data);
  });
  useEffect(() => {
    const listener = (event: MessageEvent<unknown>) => onWindowMessage(event);
    addEventListener('message', listener);
    return () => removeEventListener('message', listener);
  }, []);

  return (
    <View style={styles.page}>
      <iframe
        ref={frame}
        title={label}
        srcDoc={connection + html}
        sandbox={SANDBOX}
        onLoad={onLoadEnd}
        style={frameStyle}
      />
    </View>
  );
}

/** Takes away the page's origin, which is the application's: with that it could escape the sandbox. */
const SANDBOX = 'allow-scripts allow-forms allow-popups allow-popups-to-escape-sandbox';

/**
 * Gives the page what a phone's web view provides: `ReactNativeWebView` and injected scripts. The scripts
 * come through a message port that only this page has: if the frame navigates to another page, that page gets
 * no scripts.
 */
const connection = `<!doctype html><base target="_blank"><script>
  const scripts = new MessageChannel();
  scripts.port1.onmessage = ({ data }) => {
    const script = document.createElement('script');
    script.textContent = data;
    document.head.append(script);
  };
  window.ReactNativeWebView = { postMessage: (text) => parent.postMessage(String(text), '*') };
  parent.postMessage('', '*', [scripts.port2]);
</script>`;

const frameStyle: CSSProperties = { width: '100%', height: '100%', border: 0 };
const styles = StyleSheet.create({ page: { flex: 1 } });
