import { useEffect } from 'react';
import { FlatList, PageView } from '#/components';
import { privateChatWith } from '#/features/chat';
import { handleInitUserFollowPro, IpItem, useIsFollowed } from '#/features/follows';
import type { ListedUser } from '#/net/contract/account';
import { postAttentions } from '#/net/endpoints/account';
import { onEvent } from '#/utils/appEvents';
import { useUserInfo } from '#/store/selectors';
import { useAppDispatch } from '#/store/store';
import { useParams, useStackNavigation } from '#/navigation';
import { type PageRequest, useInfinityList } from '#/loading';

export default function MySubscriptionScreen() {
  const dispatch = useAppDispatch();
  const ownId = useUserInfo().ID;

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
    <PageView isWhite>
      <FlatList {...listProps} renderItem={({ item }) => <FollowedAccount account={item} />} />
    </PageView>
  );
}

function FollowedAccount({ account }: { account: ListedUser }) {
  const { ID } = account;
  const navigation = useStackNavigation();
  const { type = 0 } = useParams('MySubscription') ?? {};
  return (
    <IpItem
      item={account}
      followStatus={useIsFollowed(ID)}
      types={type}
      goToDetail={() => navigation.push('SelfMedia', { ID })}
      onSendPrivateMessage={() => navigation.push('messagePrivateLetter', privateChatWith(account))}
    />
  );
}
