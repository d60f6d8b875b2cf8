import { useRef } from 'react';
import { PrivateModal, type PrivateModalHandle } from '#/features/authorCard';
import { ModalNFT, type ModalNFTHandle, NFTEntrance } from '#/features/contentCards';
import { Example, Tries } from '../components/Example';

const minted = { CreateNft: 1, CreateNftStatus: 2, NftID: 73001, NftHash: `0x${'5e9a'.repeat(16)}`, Cid: '' };

export default function Cards() {
  const nftDialog = useRef<ModalNFTHandle>(null);
  const authorDialog = useRef<PrivateModalHandle>(null);
  return (
    <>
      <Example title="NFTEntrance, ModalNFT">
        {/* Hidden, as this NFT has not been created yet. */}
        <NFTEntrance nftInfo={{ ...minted, CreateNftStatus: 1 }} />
        <NFTEntrance nftInfo={minted} onPress={() => nftDialog.current?.showNFTInfo(minted)} />
        <ModalNFT ref={nftDialog} />
      </Example>
      <Example title="PrivateModal">
        <PrivateModal
          ref={authorDialog}
          isFollow
          title="林小夏"
          describe="在城市裏找安靜的角落。"
          fansText="1.2萬粉絲"
          onFollow={() => {}}
        />
        <Tries
          tries={{
            'show, then hide': () => {
              authorDialog.current?.show();
              setTimeout(() => authorDialog.current?.hide(), 2000);
            },
            toggle: () => authorDialog.current?.toggle(),
          }}
        />
      </Example>
    </>
  );
}
