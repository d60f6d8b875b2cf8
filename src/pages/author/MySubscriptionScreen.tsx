import { useEffect } from 'react';
import defaultAvatar from '#/assets/pictures/defaultAvatar.svg';
import { FlatList, PageView } from '#/components';
import { handleInitUserFollowPro, IpItem, useIsFollowed } from '#/features/follows';
import type { ListedUser } from '#/net/contract/account';
import { postAttentions } from '#/net/endpoints/account';
import { onEvent } from '#/platform/lifecycle/events';
import { useAppDispatch, useAppSelector } from '#/store/store';
import { useParams, useStackNavigation } from '#/utils/navigation';
import type { PageRequest } from '#/utils/loading/pager';
import { useInfinityList } from '#/utils/loading/requests';

/** `FansFlag` of those who follow the user in turn. */
const MUTUAL = 2;

export default function MySubscriptionScreen() {
  const dispatch = useAppDispatch();
  const ownId = useAppSelector(({ omuReducer }) => omuReducer.userInfo.ID);

  async function fetchPage({ query: { pageNo, pageSize } }: PageRequest) {
    const { AttentionsList: list = [] } = await postAttentions({ body: { Offset: pageNo, Limit: pageSize, Kind: 3 } });
    dispatch(handleInitUserFollowPro({ list, idAttr: 'ID', attentionAttr: 'AttentionStatus' }));
    return { rows: list.filter(({ ID }) => ID !== ownId), sent: list };
  }

  // The account may arrive after the first page.
  const { listProps, noteRemoved } = useInfinityList(fetchPage, {
    key: ownId,
    refreshing: true,
    keyOf: ({ ID }) => ID,
  });
  useEffect(() => onEvent('UNFOLLOWED', () => noteRemoved()), [noteRemoved]);

  return (
    <PageView isWhite title="我的關註">
      <FlatList {...listProps} renderItem={({ item }) => <FollowedAccount account={item} />} />
    </PageView>
  );
}

function FollowedAccount({ account }: { account: ListedUser }) {
  const { ID, NickName, Portrait, ChatUserID, FansFlag } = account;
  const navigation = useStackNavigation();
  const { type = 0 } = useParams('MySubscription') ?? {};
  const openChat = () =>
    navigation.push('messagePrivateLetter', {
      avatar: Portrait ? { uri: Portrait } : defaultAvatar,
      nickName: NickName,
      userId: ID,
      chatUserId: ChatUserID,
      isGoBack: true,
      isInterrelation: Number(FansFlag) === MUTUAL,
    });
  return (
    <IpItem
      item={account}
      followStatus={useIsFollowed(ID)}
      types={type}
      goToDetail={() => navigation.push('SelfMedia', { ID })}
      onSendPrivateMessage={openChat}
    />
  );
}
