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
  /** The data for creating an NFT of the work. */
  nft: { type: 'news' | 'video'; data: (created: ContentItem) => unknown };
  /** The action that makes the creator's lists reload. */
  updateStatus: PayloadActionCreator<boolean>;
  /** The creation time that identifies the draft; 0 if there is none. */
  createTime: number;
}

/** Publishes a work. Returns the result, or undefined after a failure, which the user has already been told about. */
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

/** The data for creating an NFT of an article. */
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

/** Tells the user that the work was published or scheduled, and offers to open the author's page. */
export const tellPublished = ({ message, created, goBack, goToAuthor }: Success) =>
  Alert.alert(
    '溫馨提示',
    created && isUnderReview(created) ? `${message}\n審核通過後，大家就能看到` : message,
    [
      { text: '直接返回', style: 'cancel', onPress: goBack },
      { text: '去個人中心', onPress: goToAuthor },
    ],
    // Not cancelable, because the user would return to the editor and could publish the work again.
    { cancelable: false },
  );
