import type { PayloadActionCreator } from '@reduxjs/toolkit';
import { Alert, Toast } from '#/components';
import { isUnderReview } from '#/features/contentCards';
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
  /** Of its draft; 0 when there is none. */
  createTime: number;
}

/** Publishes a work. Gives what has come of it, or nothing after a failure that the user has heard of. */
export async function publishItem({ item, nft, updateStatus, createTime }: Publication) {
  store.dispatch(updateStatus(false));
  const userID = store.getState().omuReducer.userInfo.ID ?? 0;
  const done = await Toast.showLoadingWhile(() => publishOnce(userID, item), '發布中...');
  if (!done) return undefined;
  const { created } = done;
  if (item.CreateNft === NFT_WANTED && created) {
    if (!(await mintNft({ id: created.ID, type: nft.type, data: nft.data(created) }))) return undefined;
  }
  if (createTime) await removeDrafts(userID, [createTime]);
  store.dispatch(updateStatus(true));
  return done;
}

/** What an NFT of a written work is made from, given its paragraphs, pictures and videos. */
export const newsNft = (content: Partial<Record<'p' | 'img' | 'video', string>>[]): Publication['nft'] => ({
  type: 'news',
  data({ Title, PublishTime }) {
    const { NickName, Portrait } = store.getState().omuReducer.userInfo;
    return { Title, Subtitle: '', Author: NickName, Portrait, CreateAt: PublishTime, InfoType: 2, Content: content };
  },
});

interface Success {
  message: string;
  created?: ContentItem;
  goBack: () => void;
  goToAuthor: () => void;
}

/** Says that the work is out, or when it will be, and offers the way to the author's own page. */
export const tellPublished = ({ message, created, goBack, goToAuthor }: Success) =>
  Alert.alert(
    '溫馨提示',
    created && isUnderReview(created) ? `${message}\n審核通過後，大家就能看到` : message,
    [
      { text: '直接返回', style: 'cancel', onPress: goBack },
      { text: '去個人中心', onPress: goToAuthor },
    ],
    // Back in the editor, the work could be published again.
    { cancelable: false },
  );
