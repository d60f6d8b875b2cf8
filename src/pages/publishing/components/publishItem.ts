import type { PayloadActionCreator } from '@reduxjs/toolkit';
import { Alert, Toast } from '#/components';
import { mintNft, removeDrafts } from '#/features/publishing';
import type { ContentItem } from '#/net/contract/items';
import { store } from '#/store/store';
import { publishOnce, type Work } from './publishOnce';

const NFT_WANTED = 1;

interface Publication {
  item: Work;
  /** What an NFT of it is made from. */
  nft: { type: 'news' | 'video'; data: (created: ContentItem) => unknown };
  /** Makes the creator's lists load anew. */
  updateStatus: PayloadActionCreator<boolean>;
  /** Of the draft that it was, if it was one. */
  createTime: number;
}

/** Publishes a work. Tells whether it is out; the user has heard of all else. */
export async function publishItem({ item, nft, updateStatus, createTime }: Publication) {
  store.dispatch(updateStatus(false));
  const userID = store.getState().omuReducer.userInfo.ID ?? 0;
  const cover = Toast.showLongLoading('發布中...');
  const done = await publishOnce(userID, item);
  cover.destroy();
  if (!done) return false;
  const { created } = done;
  if (item.CreateNft === NFT_WANTED && created) {
    if (!(await mintNft({ id: created.ID, type: nft.type, data: nft.data(created) }))) return false;
  }
  if (createTime) await removeDrafts(userID, [createTime]);
  store.dispatch(updateStatus(true));
  return true;
}

/** Says that the work is out, and offers the way to the author's own page. */
export const tellPublished = (
  message: string,
  { goBack, goToAuthor }: { goBack: () => void; goToAuthor: () => void },
) =>
  Alert.alert(
    '溫馨提示',
    message,
    [
      { text: '直接返回', style: 'cancel', onPress: goBack },
      { text: '去個人中心', onPress: goToAuthor },
    ],
    // Back in the editor, the work could be published again.
    { cancelable: false },
  );
