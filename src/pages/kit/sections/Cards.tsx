import { useRef } from 'react';
import { PrivateModal, type PrivateModalHandle } from '#/features/authorCard';
import { ModalNFT, type ModalNFTHandle, NFTEntrance } from '#/features/contentCards';
import { Example, Tries } from '../components/Example';

const minted = { CreateNft: 1, CreateNftStatus: 2, NftID: 73001, NftHash: `0x${'5e9a'.repeat(16)}`, Cid: '' };

export default function Cards() {
  const modal = useRef<ModalNFTHandle>(null);
  const person = useRef<PrivateModalHandle>(null);
  return (
    <>
      <Example title="NFTEntrance, ModalNFT">
        <NFTEntrance nftInfo={{ ...minted, CreateNftStatus: 1 }} />
        <NFTEntrance nftInfo={minted} onPress={() => modal.current?.showNFTInfo(minted)} />
        <ModalNFT ref={modal} />
      </Example>
      <Example title="PrivateModal">
        <PrivateModal
          ref={person}
          isFollow
          title="林小夏"
          describe="在城市裏找安靜的角落。"
          fansText="1.2萬粉絲"
          onFollow={() => {}}
        />
        <Tries
          tries={{
            'show, then hide': () => {
              person.current?.show();
              setTimeout(() => person.current?.hide(), 2000);
            },
            toggle: () => person.current?.toggle(),
          }}
        />
      </Example>
    </>
  );
}
