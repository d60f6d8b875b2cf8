import { Alert } from '#/components';
import { articlePicture } from '#/features/contentCards';
import type { ContentItem } from '#/net/contract/items';
import { createItems } from '#/net/endpoints/creator';
import { getItems } from '#/net/endpoints/items';
import { isRefusal, tellFailure } from '#/net/RequestError';
import { LoginEndedError } from '#/net/session';
import { reportError } from '#/platform/reportError';
import { nowInSeconds } from '#/utils/time/time';

export type Work = Pick<ContentItem, 'Title' | 'CategoryID' | 'CategoryKind'> & Partial<ContentItem>;

const CATEGORY_TYPE = 1;
const PUBLISHED = 2;
/** The maximum difference between the clocks of the phone and the service, in seconds. */
const CLOCK_ERROR = 600;

/** Works that may be published although no response arrived, with the time of the first attempt in seconds. */
const unanswered = new Map<string, number>();

/** Searches the user's published works for one with the same title and picture. Every upload has a unique address. */
async function findPublished(userID: number, work: Work, sentAt: number) {
  const { CategoryID, CategoryKind } = work;
  const Conditions = { SortType: 1, UserIDs: [userID], CategoryID, CategoryType: CATEGORY_TYPE, CategoryKind };
  const { List = [] } = await getItems({ body: { Offset: 1, Limit: 20, Conditions }, showError: false });
  return List.find(
    (own) =>
      own.Title === work.Title &&
      articlePicture(own) === articlePicture(work) &&
      own.PublishTime > sentAt - CLOCK_ERROR,
  );
}

/**
 * Publishes a work exactly once: if no response arrives, it checks whether the work was published before sending it
 * again. Returns undefined after a failure, which the user has already been told about.
 */
export async function publishOnce(userID: number, work: Work): Promise<{ created?: ContentItem } | undefined> {
  const key = JSON.stringify([userID, work]);
  const PublishTime = nowInSeconds();
  const sentAt = unanswered.get(key) ?? PublishTime;
  const find = () => findPublished(userID, work, sentAt);
  const finish = (created?: ContentItem) => {
    unanswered.delete(key);
    return { created };
  };
  try {
    const found = unanswered.has(key) && (await find());
    if (found) return finish(found);
    const body = { ItemsList: [{ ...work, CategoryType: CATEGORY_TYPE, Status: PUBLISHED, PublishTime }] };
    return finish((await createItems({ body, showError: false })).List?.[0]);
  } catch (failure) {
    // No message after a logout, because another user may be signed in by now.
    if (failure instanceof LoginEndedError) return undefined;
    if (isRefusal(failure)) return void tellFailure(failure, '發布失敗');
  }
  unanswered.set(key, sentAt);
  const found = await find().catch(reportError);
  if (found) return finish(found);
  Alert.alert('提示', '網絡不穩定，暫時無法確認是否已發布。再按「發布」時會先查詢，避免重複', [{ text: '知道了' }]);
  return undefined;
}
