import type { PayloadActionCreator } from '@reduxjs/toolkit';
import { Alert, Toast } from '#/components';
import { isUnderReview } from '#/features/contentCards';
import { type CreateDraft, createItem, type Item, mintNft, removeDrafts } from '#/features/publishing';
import { toNavigate } from '#/navigation';
import type { ContentItem } from '#/net/contract/items';
import { isRefusal, tellFailure } from '#/net/RequestError';
import { LoginEndedError } from '#/net/session';
import { store } from '#/store/store';

const NFT_WANTED = 1;

interface Publication {
  item: Item;
  /** The data for creating an NFT of the work. Only the options of an old draft can ask for one. */
  nft: { type: 'news' | 'video'; data: (created: ContentItem) => unknown };
  /** The action that makes the creator's lists reload. */
  updateStatus: PayloadActionCreator<boolean>;
  /** The editor's content as a draft, even if it has not been saved. */
  draft: CreateDraft;
}

/** Sends a work, and tells the user if that fails. */
async function send(draft: CreateDraft, item: Item) {
  try {
    return await createItem(draft, item);
  } catch (failure) {
    if (isRefusal(failure)) tellFailure(failure, '發布失敗');
    // No message after a logout, because another user may be signed in by now.
    else if (!(failure instanceof LoginEndedError))
      Alert.alert('提示', '網絡不穩定，暫時無法確認是否已發布。再按「發布」時會先查詢，避免重複', [{ text: '知道了' }]);
    return undefined;
  }
}

/** Publishes a work. Returns undefined after a failure, which the user has already been told about. */
export async function publishItem({ item, nft, updateStatus, draft }: Publication) {
  // From now on, the flag says whether this work has been published.
  store.dispatch(updateStatus(false));
  // Read now, since the login may end while the work is being published.
  const userID = store.getState().omuReducer.userInfo.ID ?? 0;
  const done = await Toast.showLoadingWhile(() => send(draft, item), '發布中...');
  if (!done) return undefined;
  const { created } = done;
  // If the NFT fails, the editor stays open. The next press finds the published work, and only creates the NFT.
  const needsNft = item.CreateNft === NFT_WANTED && !!created;
  if (needsNft && !(await mintNft({ id: created.ID, type: nft.type, data: nft.data(created) }))) return undefined;
  await removeDrafts(userID, [draft.createTime]);
  store.dispatch(updateStatus(true));
  return done;
}

/** The data for creating an NFT of an article or headline. */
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
  /** Closes the editor. */
  goBack: () => void;
}

/** Tells the user that the work was published, or has to be reviewed first, and offers to open the author's page. */
export const tellPublished = ({ message, created, goBack }: Success) =>
  Alert.alert(
    '溫馨提示',
    created && isUnderReview(created) ? `${message}\n審核通過後才會公開` : message,
    [
      { text: '直接返回', style: 'cancel', onPress: goBack },
      {
        text: '去個人中心',
        onPress() {
          goBack();
          toNavigate('SelfMedia', { ID: store.getState().omuReducer.userInfo.ID });
        },
      },
    ],
    // Not cancelable, because the user would return to the editor and could publish the work again.
    { cancelable: false },
  );
