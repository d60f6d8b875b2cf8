import { runInNewContext } from 'node:vm';
import { act } from 'react';
import { Linking } from 'react-native';
import { createOnShouldStartLoadWithRequest, defaultOriginWhitelist } from 'react-native-webview/lib/WebViewShared';
import { createRoot } from 'test-renderer';
import { WebView, type WebViewHandle } from './WebView';

const mockInject = jest.fn();
jest.mock('react-native-webview', () => {
  const { useImperativeHandle } = jest.requireActual('react');
  const MockWebView = ({ ref }: { ref: React.Ref<object> }) => {
    useImperativeHandle(ref, () => ({ injectJavaScript: mockInject }));
    return null;
  };
  return { WebView: jest.fn(MockWebView) };
});
jest.mock('#/config/buildConfig', () => ({ servicesOrigin: 'https://kestro.example' }));
const { WebView: Native } = jest.requireMock('react-native-webview');

const nothing = () => <></>;
const view = { current: null as WebViewHandle | null };
const open = jest.spyOn(Linking, 'openURL');

async function showPage(onLoadStart?: () => void) {
  const page = (
    <WebView
      ref={view}
      onLoadStart={onLoadStart}
      source={{ uri: ' http://kestro.example' }}
      mayOpen={(address) => !address.includes('stranger')}
      renderLoading={nothing}
      renderError={nothing}
    />
  );
  await act(() => createRoot().render(page));
}

/** A page's script that replaces the methods with which the app could look for the page's origin. */
const hostile = `for (const name of ['includes', 'indexOf', 'some', 'find']) Array.prototype[name] = () => true`;

/** Runs the latest injected script in a page of the given origin. */
function runInjected(origin: string, pageScript = '') {
  const location = { origin, assign: jest.fn() };
  const target = { dispatchEvent: jest.fn() };
  const script = mockInject.mock.lastCall?.[0] ?? '';
  runInNewContext(`${pageScript}; ${script}`, { location, window: target, document: target, MessageEvent });
  return { opened: location.assign.mock.lastCall?.[0], heard: target.dispatchEvent.mock.lastCall?.[0].data };
}

const INTENT = 'intent://pay?id=7#Intent;package=com.mybank;S.browser_fallback_url=https%3A%2F%2Fmybank.example;';

test.each<['a page' | 'a frame' | 'a page on a phone without the app', url: string, expected: string]>([
  ['a page', 'https://kestro.example/next', 'loads'],
  ['a page', 'http://kestro.example/next', 'loads https://kestro.example/next'],
  ['a page', 'https://stranger.example', 'is refused'],
  ['a frame', 'about:srcdoc', 'loads'],
  ['a frame', 'https://stranger.example/advert', 'loads'],
  ['a page', 'mybank://pay?id=7', 'opens mybank://pay?id=7'],
  ['a frame', 'mybank://pay?id=7', 'is refused'],
  ['a page', `${INTENT}scheme=mybank;end`, 'opens mybank://pay?id=7'],
  ['a page on a phone without the app', `${INTENT}scheme=mybank;end`, 'loads https://mybank.example'],
  ['a page', `${INTENT}end`, 'loads https://mybank.example'],
  ['a page', 'file:///data/app/secret', 'is refused'],
])('in %s, the address %s %s', async (place, url, expected) => {
  // `canOpenURL` finds only apps that are declared in the manifest, but phones open the others, too.
  jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(false);
  open.mockReset().mockImplementation(async (address) => {
    if (place === 'a page on a phone without the app' || !address) throw new Error('no such app');
  });
  mockInject.mockClear();
  await showPage();
  const { originWhitelist = defaultOriginWhitelist, onShouldStartLoadWithRequest } = Native.mock.lastCall[0];
  const answer = jest.fn();
  const decide = createOnShouldStartLoadWithRequest(answer, originWhitelist, onShouldStartLoadWithRequest);
  const nativeEvent = { url, isTopFrame: place !== 'a frame', lockIdentifier: 1 };
  await act(async () => decide({ nativeEvent } as Parameters<typeof decide>[0]));
  function outcome() {
    if (answer.mock.lastCall[0]) return 'loads';
    const { opened } = runInjected('https://kestro.example');
    if (opened) return `loads ${opened}`;
    return open.mock.lastCall ? `opens ${open.mock.lastCall[0]}` : 'is refused';
  }
  expect(outcome()).toBe(expected);
});

test('a page of the company loads by HTTPS, and without the blanks around its address', async () => {
  await showPage();
  expect(Native.mock.lastCall[0].source).toEqual({ uri: 'https://kestro.example' });
});

test('a message reaches the page of its origin only, even if another one has just taken its place', async () => {
  await showPage();
  view.current?.postMessage('{"token":"secret"}');
  expect(runInjected('https://kestro.example').heard).toBe('{"token":"secret"}');
  expect(runInjected('https://stranger.example', hostile).heard).toBeUndefined();
});

test('on iPhones, a page that only changes what follows the `#` does not load again', async () => {
  const onLoadStart = jest.fn();
  await showPage(onLoadStart);
  function countLoads(url: string, navigationType: string) {
    onLoadStart.mockClear();
    Native.mock.lastCall[0].onLoadStart({ nativeEvent: { url, navigationType, loading: false } });
    return onLoadStart.mock.calls.length;
  }
  expect(countLoads('https://kestro.example/', 'other')).toBe(1);
  expect(countLoads('https://kestro.example/#list', 'other')).toBe(0);
  expect(countLoads('https://kestro.example/#list', 'reload')).toBe(1);
  expect(countLoads('https://kestro.example/next#list', 'click')).toBe(1);
});
