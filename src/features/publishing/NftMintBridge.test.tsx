import { act } from 'react';
import { createRoot } from 'test-renderer';
import { apiClient } from '#/net/apiClient';
import type { WebViewHandle, WebViewProps } from '#/platform/views/WebView';
import { notices } from '#/utils/notices';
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
function mint(id: number) {
  let minted = Promise.resolve(false);
  act(() => void (minted = mintNft({ id, type: 'video', data: 'v.mp4' })));
  return minted;
}

const root = createRoot();
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  act(() => root.render(<NftMintBridge />));
});
afterEach(() => act(() => root.render(<></>)));

test('the first request opens the page, which gets all once loaded, and the unanswered ones again after a crash', async () => {
  expect(mockWebView).not.toHaveBeenCalled();
  void mint(1);
  const second = mint(2);
  expect(takeRequests()).toEqual([]);
  load();
  expect(takeRequests()).toEqual([1, 2]);
  // The second request must not take this answer for its own.
  answer(1, 'not_support_ipfs');
  act(() => view().onContentProcessDidTerminate?.(undefined as never));
  load();
  expect(takeRequests()).toEqual([2]);
  answer(2, 'done');
  expect(await second).toBe(true);
});

test('an NFT is stored once the page itself has created it', async () => {
  const minted = mint(1);
  say('no JSON');
  answer(1, 'not_support_ipfs', 'https://elsewhere.test/');
  answer(1, 'done');
  expect(await minted).toBe(true);
  expect(jest.mocked(apiClient.post).mock.calls[0]?.[1]).toMatchObject({ body: { ItemId: 1, NftFile: 'ipfs/1' } });
});

test('the user is told of an NFT that the page cannot create', async () => {
  notices.showError = jest.fn();
  const minted = mint(1);
  answer(1, 'not_support_ipfs');
  expect(await minted).toBe(false);
  expect(jest.mocked(notices.showError).mock.calls).toEqual([['當前系統不支持創建NFT']]);
});
