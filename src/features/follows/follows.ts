import type { ApiEnvelope } from '#/net/contract/call';
import { postAttentionUser, postCancelAttentionUser } from '#/net/endpoints/account';
import { expectSuccess } from '#/net/returnCodes';
import { LoginEndedError } from '#/net/session';
import { emitEvent } from '#/utils/appEvents';
import { ignoreError } from '#/platform/ignoreError';
import { handleFollowUserAction } from '#/store/slices/microReducer';
import { reduxGetAttentions } from '#/store/slices/omuReducer';
import { type AppDispatch, store } from '#/store/store';
import { notices } from '#/utils/notices';

/** What a record's `AttentionStatus` says: from 2 on, the user follows that person. */
export const isFollowedStatus = (attentionStatus: number) => attentionStatus >= 2;

interface LoadedPeople<Row> {
  list: Row[];
  idAttr: keyof Row;
  attentionAttr: keyof Row;
}

/** Takes over whom the user follows from records. Hand over only what has just arrived: older rows would undo a follow. */
export const handleInitUserFollowPro =
  <Row>({ list, idAttr, attentionAttr }: LoadedPeople<Row>) =>
  (dispatch: AppDispatch) => {
    const told = list.filter((row) => typeof row[attentionAttr] === 'number');
    const follows = told.map((row) => [row[idAttr], isFollowedStatus(Number(row[attentionAttr]))]);
    handleFollowUserAction(dispatch, Object.fromEntries(follows));
  };

export interface FollowOptions {
  /** 1 a person, 2 a self-media account; not sent when absent. */
  Kind?: number | string;
  /** Shows the service's own words when it refuses. */
  showError?: boolean;
  /** `follow` is what was asked for: true to follow, false to stop. */
  onDone?: (follow: boolean) => void;
  /** `Code` is absent when no answer came; without this, only that is shown to the user. */
  onFailed?: (follow: boolean, Code?: number) => void;
}

const tellOfLostAnswer = (_: boolean, Code?: number) => void (Code ?? notices.showError('操作失敗'));

const underWay = new Set<number>();

/**
 * Follows a person or stops following; every screen shows it once the service has agreed. Never fails. A press while
 * the last one is under way does nothing.
 */
export async function changeFollow(
  userId: number,
  follow: boolean,
  { Kind, showError = false, onDone, onFailed = tellOfLostAnswer }: FollowOptions = {},
) {
  if (underWay.has(userId)) return;
  underWay.add(userId);
  const send = follow ? postAttentionUser : postCancelAttentionUser;
  try {
    expectSuccess(await send({ body: { AttentionUserID: userId, Kind }, showError }));
  } catch (refusal) {
    if (!(refusal instanceof LoginEndedError)) onFailed(follow, (refusal as ApiEnvelope | undefined)?.Code);
    return;
  } finally {
    underWay.delete(userId);
  }
  handleFollowUserAction(store.dispatch, { [userId]: follow });
  if (!follow) emitEvent('UNFOLLOWED');
  store.dispatch(reduxGetAttentions()).catch(ignoreError);
  onDone?.(follow);
}
