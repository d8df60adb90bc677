import { useEffect, useEffectEvent, useRef } from 'react';
import { http, RequestFailure } from '@/api/http';
import { deployment } from '@/platform/deployment';
import { WebPage, type WebPageHandle } from '@/platform/WebPage';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { cancellableRequest } from '@/shared/utilities/cancellableRequest';
import { useAppSelector } from '@/store/hooks';

type Fields = Readonly<Record<string, string | undefined>>;

interface TypeformEmbedProps {
  /** The form's address, without a query. */
  url: string;
  /** Options of the survey service's widget, such as `hideFooter`. */
  options?: Readonly<Record<string, unknown>>;
  /** Hidden fields, in addition to those that identify the rider. */
  params?: Fields;
  /** Called when the page has loaded or there is no network. */
  onLoad?: () => void;
  /** Called when the rider has submitted the form. */
  onSubmit?: () => void;
  /** Called when the survey service can't be reached, or doesn't have the form. */
  onMissing?: () => void;
}

/** A form of the survey service. Hidden fields tell the service which rider fills it in. */
export function TypeformEmbed({
  url,
  options = {},
  params = {},
  onLoad,
  onSubmit,
  onMissing,
}: TypeformEmbedProps) {
  const page = useRef<WebPageHandle>(null);
  const { background } = useTheme();
  const { username } = useMyProfile();
  const { email, profile: userId } = useAppSelector(({ auth }) => auth.user);

  // For a missing form the widget would show the service's error page, and never call `onSubmit`.
  const notifyMissing = useEffectEvent((error: unknown) => {
    if (error instanceof RequestFailure && error.response) onMissing?.();
  });
  useEffect(() => cancellableRequest(http.get(url, { isAnonymous: true }), () => {}, notifyMissing), [url]);

  const fields = {
    'typeform-welcome': '0',
    ...withoutEmpty({ username, email, userId }),
    ...withoutEmpty(params),
  };
  return (
    <WebPage
      ref={page}
      html={createPage(background)}
      label="Typeform"
      onLoadEnd={() => {
        page.current?.injectJavaScript(createFormScript(`${url}?${new URLSearchParams(fields)}`, options));
        onLoad?.();
      }}
      onMessage={(text) => {
        if (text === 'onSubmit') onSubmit?.();
        if (text === 'onMissing') onMissing?.();
      }}
    />
  );
}

const withoutEmpty = (fields: Fields) =>
  Object.fromEntries(Object.entries(fields).filter((field): field is [string, string] => Boolean(field[1])));

const createPage = (background: string) => `
  <meta name="viewport" content="width=device-width, initial-scale=1.0">
  <script src="${deployment.hosts.survey}/embed.js"></script>
  <style>html, body, #typeform-embed { height: 100%; margin: 0; background: ${background} }</style>
  <div id="typeform-embed"></div>`;

const createFormScript = (url: string, options: object) => `
  (() => {
    const options = JSON.parse(${literal(JSON.stringify(options))});
    const postMessage = (message) => window.ReactNativeWebView.postMessage(message);
    options.onSubmit = () => postMessage('onSubmit');
    const block = document.getElementById('typeform-embed');
    // The widget's script is missing without a network.
    if (window.typeformEmbed) window.typeformEmbed.makeWidget(block, ${literal(url)}, options).open();
    else postMessage('onMissing');
  })();
  true;`;

/** The text as a JavaScript string literal, escaped so that it can't end the string or the script element. */
const literal = (text: string) =>
  JSON.stringify(text).replace(
    /[<\u2028\u2029]/g,
    (character) => `\\u${character.charCodeAt(0).toString(16).padStart(4, '0')}`,
  );
