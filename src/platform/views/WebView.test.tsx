import { act } from 'react';
import { Linking } from 'react-native';
import { createOnShouldStartLoadWithRequest, defaultOriginWhitelist } from 'react-native-webview/lib/WebViewShared';
import { createRoot } from 'test-renderer';
import { WebView } from './WebView';

jest.mock('react-native-webview', () => ({ WebView: jest.fn(() => null) }));
const { WebView: Native } = jest.requireMock('react-native-webview');

const nothing = () => <></>;

test.each([
  ['https://kestro.example/next', 'loads'],
  ['about:srcdoc', 'loads'],
  ['mybank://approve?id=7', 'opens another app'],
  ['file:///data/app/secret', 'is refused'],
])('in a web page the address %s %s', async (url, expected) => {
  // Phones tell only of apps that are declared in the manifest, but they open all of them.
  jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(false);
  const open = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(true);
  const page = <WebView source={{ uri: 'https://kestro.example' }} renderLoading={nothing} renderError={nothing} />;
  await act(() => createRoot().render(page));
  const { originWhitelist = defaultOriginWhitelist, onShouldStartLoadWithRequest } = Native.mock.lastCall[0];
  const answer = jest.fn();
  const decide = createOnShouldStartLoadWithRequest(answer, originWhitelist, onShouldStartLoadWithRequest);
  await act(() => decide({ nativeEvent: { url, lockIdentifier: 1 } } as Parameters<typeof decide>[0]));
  const outcome = open.mock.calls.length ? 'opens another app' : 'is refused';
  expect(answer.mock.lastCall[0] ? 'loads' : outcome).toBe(expected);
});
