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

test.each<[string, string, isTopFrame?: boolean, isInstalled?: boolean]>([
  ['https://kestro.example/next', 'loads'],
  ['http://kestro.example/next', 'loads https://kestro.example/next'],
  ['https://stranger.example', 'is refused'],
  ['about:srcdoc', 'loads', false],
  ['https://stranger.example/advert', 'loads', false],
  ['mybank://pay?id=7', 'opens mybank://pay?id=7'],
  ['mybank://pay?id=7', 'is refused', false],
  [`${INTENT}scheme=mybank;end`, 'opens mybank://pay?id=7'],
  [`${INTENT}scheme=mybank;end`, 'loads https://mybank.example', true, false],
  [`${INTENT}end`, 'loads https://mybank.example'],
  ['file:///data/app/secret', 'is refused'],
])('in a web page the address %s %s', async (url, expected, isTopFrame = true, isInstalled = true) => {
  // `canOpenURL` finds only apps that are declared in the manifest, but phones open the others, too.
  jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(false);
  open.mockReset().mockImplementation(async (address) => {
    if (!isInstalled || !address) throw new Error('no such app');
  });
  mockInject.mockClear();
  await showPage();
  const { originWhitelist = defaultOriginWhitelist, onShouldStartLoadWithRequest } = Native.mock.lastCall[0];
  const answer = jest.fn();
  const decide = createOnShouldStartLoadWithRequest(answer, originWhitelist, onShouldStartLoadWithRequest);
  await act(async () =>
    decide({ nativeEvent: { url, isTopFrame, lockIdentifier: 1 } } as Parameters<typeof decide>[0]),
  );
  const { opened } = runInjected('https://kestro.example');
  const outside = open.mock.lastCall ? `opens ${open.mock.lastCall[0]}` : 'is refused';
  const inPlace = opened ? `loads ${opened}` : outside;
  expect(answer.mock.lastCall[0] ? 'loads' : inPlace).toBe(expected);
});

test('a message reaches the page of its origin only, even if another one has just taken its place', async () => {
  await showPage();
  expect(Native.mock.lastCall[0].source).toEqual({ uri: 'https://kestro.example' });
  view.current?.postMessage('{"token":"secret"}');
  expect(runInjected('https://kestro.example').heard).toBe('{"token":"secret"}');
  expect(runInjected('https://stranger.example', hostile).heard).toBeUndefined();
});

test('on iPhones, a page that only changes what follows the `#` does not load again', async () => {
  const begin = jest.fn();
  await showPage(begin);
  const loads = [
    ['https://kestro.example/', 'other'],
    ['https://kestro.example/#list', 'other'],
    ['https://kestro.example/#list', 'reload'],
    ['https://kestro.example/next#list', 'click'],
  ].map(([url, navigationType]) => {
    Native.mock.lastCall[0].onLoadStart({ nativeEvent: { url, navigationType, loading: false } });
    return begin.mock.calls.length;
  });
  expect(loads).toEqual([1, 1, 2, 3]);
});
