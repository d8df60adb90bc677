import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Linking } from 'react-native';
import { WebPage } from './WebPage';

const webView = () => screen.UNSAFE_getByType('WebView' as unknown as ComponentType<WebViewProps>);

interface WebViewProps {
  onShouldStartLoadWithRequest: (request: { url: string; isTopFrame?: boolean }) => boolean;
}

// Android leaves out `isTopFrame`.
test.each([{}, { isTopFrame: true }])('a link that leads away opens outside (%j)', async (frame) => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  await render(<WebPage html="<a>" label="Help" />);
  await fireEvent(webView(), 'loadEnd');
  const opensHere = (url: string) => webView().props.onShouldStartLoadWithRequest({ url, ...frame });

  expect(opensHere('about:blank#next')).toBe(true);
  expect(opensHere('https://elsewhere.example/')).toBe(false);
  expect(openURL).toHaveBeenCalledWith('https://elsewhere.example/');
});

test.each(['contentProcessDidTerminate', 'renderProcessGone'])(
  'a page that the system has ended in the background loads again (%s)',
  async (event) => {
    const onLoadEnd = jest.fn();
    await render(<WebPage html="<form>" label="Survey" onLoadEnd={onLoadEnd} />);
    const ended = webView();
    await fireEvent(ended, 'loadEnd');
    await fireEvent(ended, event);
    expect(webView()).not.toBe(ended);
    // The survey is put into the page when it has loaded.
    await fireEvent(webView(), 'loadEnd');
    expect(onLoadEnd).toHaveBeenCalledTimes(2);
  },
);
