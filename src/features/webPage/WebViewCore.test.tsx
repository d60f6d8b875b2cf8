import { act } from 'react';
import { createRoot } from 'test-renderer';
import { buildConfig } from '#/config/buildConfig';
import { WebViewCore } from './WebViewCore';

const mockDispatch = jest.fn();
jest.mock('#/navigation', () => ({ useStackNavigation: () => ({ dispatch: mockDispatch }) }));
jest.mock('#/utils/files/saveImageToAlbum', () => ({}));
jest.mock('./WebView', () => ({ WebView: jest.fn(() => null) }));
const { WebView } = jest.requireMock('./WebView');

test('links of the company stay in its view; others open in the ordinary browser', async () => {
  await act(() => createRoot().render(<WebViewCore source={{ uri: 'https://games.example/boxes' }} />));
  const { mayOpen } = WebView.mock.lastCall[0];
  const own = ['https://games.example/boxes/3', 'http://games.example/', `${buildConfig.H5_PREFIX_TT}/about`];
  expect(own.filter(mayOpen)).toEqual(own);
  expect(mockDispatch).not.toHaveBeenCalled();

  const uri = 'https://games.example.stranger.com/';
  expect(mayOpen(uri)).toBe(false);
  expect(mockDispatch.mock.lastCall[0].payload).toEqual({ name: 'webview', params: { source: { uri } } });
});
