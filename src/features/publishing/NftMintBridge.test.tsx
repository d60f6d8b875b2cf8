import { act } from 'react';
import { createRoot } from 'test-renderer';
import { apiClient } from '#/net/apiClient';
import type { WebViewHandle, WebViewProps } from '#/platform/views/WebView';
import { connectNotices, notices } from '#/utils/notices';
import { mintNft } from './mintNft';
import { NftMintBridge } from './NftMintBridge';

jest.mock('#/net/apiClient', () => ({ apiClient: { post: jest.fn(async () => ({ Code: 1000 })) } }));

type MockedViewProps = WebViewProps & { ref: { current?: Pick<WebViewHandle, 'postMessage'> } };
const mockPosted: string[] = [];
const mockWebView = jest.fn(({ ref }: MockedViewProps) => {
  ref.current = { postMessage: (text) => void mockPosted.push(text) };
  return null;
});
jest.mock('#/features/webPage/WebView', () => ({ WebView: (props: MockedViewProps) => mockWebView(props) }));
jest.mock('#/config/buildConfig', () => {
  const { buildConfig } = jest.requireActual('#/config/buildConfig');
  return { buildConfig: { ...buildConfig, H5_PREFIX_TT: 'https://pages.test' } };
});

const view = () => mockWebView.mock.lastCall![0];
const takeRequests = () => mockPosted.splice(0).map((text) => JSON.parse(text).payload.id);
/** Loads the page, which is only sent requests some seconds later. */
const load = () =>
  act(() => {
    view().onLoadEnd?.();
    jest.runOnlyPendingTimers();
  });
const say = (text: string, from = view().source.uri) => view().onMessage?.(text, from);
const answer = (id: number, status: string, from?: string) =>
  say(JSON.stringify({ command: 'onNft', payload: { id, status, result: { url: `ipfs/${id}` } } }), from);
const video = (id: number) => ({ id, type: 'video' as const, data: 'v.mp4' });

test('the first request opens the page, which gets all requests once loaded, and the unanswered ones again after a crash', async () => {
  jest.useFakeTimers();
  const showError = jest.fn();
  connectNotices({ ...notices, showError });
  const root = createRoot();
  act(() => root.render(<NftMintBridge />));

  expect(mockWebView).not.toHaveBeenCalled();

  const minted: Promise<boolean>[] = [];
  act(() => void minted.push(mintNft(video(1)), mintNft(video(2))));
  expect(takeRequests()).toEqual([]);
  load();
  expect(takeRequests()).toEqual([1, 2]);

  say('no JSON');
  answer(2, 'done', 'https://elsewhere.test/');
  answer(1, 'not_support_ipfs');
  expect(await minted[0]).toBe(false);
  expect(showError.mock.calls).toEqual([['當前系統不支持創建NFT']]);

  act(() => view().onContentProcessDidTerminate?.(undefined as never));
  load();
  expect(takeRequests()).toEqual([2]);
  answer(2, 'done');
  expect(await minted[1]).toBe(true);
  expect(jest.mocked(apiClient.post).mock.calls[0]?.[1]).toMatchObject({ body: { ItemId: 2, NftFile: 'ipfs/2' } });
  act(() => root.unmount());
});
