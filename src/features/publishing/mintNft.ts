import { attempt } from '#/net/attempt';
import { CreateItemNft } from '#/net/endpoints/creator';
import { type AppEvents, emitEvent, onEvent } from '#/utils/appEvents';
import { notices } from '#/utils/notices';

export type MintRequest = AppEvents['NFT_CREATE_EVENT'];

const FAILURE = 'NFT創建失敗';

/** Asks the company's web page through the mounted `NftMintBridge`, and waits for its answer without a limit. */
function askPage(request: MintRequest) {
  return new Promise<AppEvents['NFT_RESULT_EVENT']>((resolve) => {
    const stop = onEvent('NFT_RESULT_EVENT', (answer) => {
      if (answer.id !== request.id) return;
      stop();
      resolve(answer);
    });
    emitEvent('NFT_CREATE_EVENT', request);
  });
}

/** Creates an NFT of a published item and stores its address at the service. Tells the user if that fails. */
export async function mintNft(request: MintRequest) {
  const { status, result } = await askPage(request);
  if (status === 'done') {
    const body = { ItemId: request.id, NftFile: result?.url ?? '' };
    return !!(await attempt(() => CreateItemNft({ body }), FAILURE));
  }
  notices.showError(status === 'not_support_ipfs' ? '當前系統不支持創建NFT' : FAILURE);
  return false;
}
