import { act } from 'react';
import { createRoot } from 'test-renderer';
import { buildConfig } from '#/config/buildConfig';
import { WebViewCore } from './WebViewCore';

const mockDispatch = jest.fn();
jest.mock('#/navigation', () => ({ useStackNavigation: () => ({ dispatch: mockDispatch, isFocused: () => true }) }));
jest.mock('#/utils/files/saveImageToAlbum', () => ({}));
jest.mock('./WebView', () => ({ WebView: jest.fn(() => null) }));
const { WebView } = jest.requireMock('./WebView');

test('links of the company stay in its view; others open in the ordinary browser, a redirect in its place', async () => {
  await act(() => createRoot().render(<WebViewCore source={{ uri: 'https://games.example/boxes' }} />));
  const { mayOpen, onLoadEnd } = WebView.mock.lastCall[0];
  const own = ['https://games.example/boxes/3', 'http://games.example/', `${buildConfig.H5_PREFIX_TT}/about`];
  expect(own.filter(mayOpen)).toEqual(own);
  expect(mockDispatch).not.toHaveBeenCalled();

  // Before the first page has loaded, another address is a redirect; after that, it is a link.
  const uri = 'https://games.example.stranger.com/';
  expect(mayOpen(uri)).toBe(false);
  await act(onLoadEnd);
  expect(mayOpen(uri)).toBe(false);
  const payload = { name: 'webview', params: { source: { uri } } };
  expect(mockDispatch.mock.calls).toEqual([[{ type: 'REPLACE', payload }], [{ type: 'PUSH', payload }]]);
});
