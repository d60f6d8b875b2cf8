import { act } from 'react';
import { createRoot } from 'test-renderer';
import { WebView } from './WebView';

const mockReload = jest.fn();
const mockMount = jest.fn();
jest.mock('react-native-webview', () => {
  const { useEffect, useImperativeHandle } = jest.requireActual('react');
  const MockWebView = ({ ref }: { ref: React.Ref<object> }) => {
    useImperativeHandle(ref, () => ({ reload: mockReload }));
    useEffect(() => mockMount(), []);
    return null;
  };
  return { WebView: jest.fn(MockWebView) };
});
const { WebView: Native } = jest.requireMock('react-native-webview');

test('a page whose process the system has ended comes back: an iPhone loads it again, Android needs a new view', async () => {
  const root = createRoot();
  await act(() => root.render(<WebView source={{ uri: 'https://kestro.example/pay' }} />));
  await act(() => Native.mock.lastCall[0].onContentProcessDidTerminate());
  expect([mockReload.mock.calls.length, mockMount.mock.calls.length]).toEqual([1, 1]);
  await act(() => Native.mock.lastCall[0].onRenderProcessGone());
  expect([mockReload.mock.calls.length, mockMount.mock.calls.length]).toEqual([1, 2]);
});
