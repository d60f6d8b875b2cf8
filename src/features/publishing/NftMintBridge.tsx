import { useEffect, useRef, useState } from 'react';
import { buildConfig } from '#/config/buildConfig';
import { HiddenPage, type PagePost } from '#/features/webPage';
import { type AppEvents, emitEvent, onEvent } from '#/utils/appEvents';
import type { MintRequest } from './mintNft';

const PAGE = `${buildConfig.H5_PREFIX_TT}/rnnft2`;

/** The company's hidden web page that creates NFTs; the first `mintNft` opens it. */
export function NftMintBridge() {
  const post = useRef<PagePost>(undefined);
  /** Requests to send again at each connection, as a reopened page has lost them. Never drawn, so changed in place. */
  const [unanswered] = useState(() => new Map<number, MintRequest>());
  const [isWanted, setWanted] = useState(false);

  const ask = (request: MintRequest) => post.current?.('postNftData', request);
  useEffect(
    () =>
      onEvent('NFT_CREATE_EVENT', (request) => {
        unanswered.set(request.id, request);
        setWanted(true);
        ask(request);
      }),
    [unanswered],
  );

  function setPost(next?: PagePost) {
    post.current = next;
    if (next) unanswered.forEach(ask);
  }
  function handleOnNft(command: unknown, payload: unknown) {
    if (command !== 'onNft' || !payload) return;
    const answer = payload as AppEvents['NFT_RESULT_EVENT'];
    unanswered.delete(answer.id);
    emitEvent('NFT_RESULT_EVENT', answer);
  }

  return isWanted && <HiddenPage uri={PAGE} onConnect={setPost} onMessage={handleOnNft} />;
}
