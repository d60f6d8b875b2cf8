import { useRef } from 'react';
import { ModalNFT, type ModalNFTHandle, NFTEntrance } from '#/features/contentCards';
import { Example } from '../components/Example';

const minted = { CreateNft: 1, CreateNftStatus: 2, NftID: 73001, NftHash: `0x${'5e9a'.repeat(16)}`, Cid: '' };

export default function Cards() {
  const modal = useRef<ModalNFTHandle>(null);
  return (
    <Example title="NFTEntrance, ModalNFT">
      <NFTEntrance nftInfo={{ ...minted, CreateNftStatus: 1 }} />
      <NFTEntrance nftInfo={minted} onPress={() => modal.current?.showNFTInfo(minted)} />
      <ModalNFT ref={modal} />
    </Example>
  );
}
