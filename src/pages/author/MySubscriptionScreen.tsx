import { FlatList, PageView } from '#/components';
import { IpItem } from '#/features/authorCard';
import { privateChatWith } from '#/features/chat';
import { useRemovedMarks } from '#/features/marks';
import { type PageRequest, useInfinityList } from '#/loading';
import { useParams, useStackNavigation } from '#/navigation';
import type { ListedUser } from '#/net/contract/account';
import { postAttentions } from '#/net/endpoints/account';
import { useUserInfo } from '#/store/selectors';

export default function MySubscriptionScreen() {
  const ownId = useUserInfo().ID;

  async function fetchPage({ query: { pageNo, pageSize } }: PageRequest) {
    const { AttentionsList: list = [] } = await postAttentions({ body: { Offset: pageNo, Limit: pageSize, Kind: 3 } });
    return { rows: list.filter(({ ID }) => ID !== ownId), sent: list };
  }

  // The user's own account is filtered out, so the list reloads when its ID becomes known.
  const { listProps, noteRemoved } = useInfinityList(fetchPage, { key: ownId, keyOf: ({ ID }) => ID });
  useRemovedMarks('userFollows', noteRemoved);

  return (
    <PageView isWhite>
      <FlatList {...listProps} renderItem={({ item }) => <FollowedAccount account={item} />} />
    </PageView>
  );
}

function FollowedAccount({ account }: { account: ListedUser }) {
  const navigation = useStackNavigation();
  const { type = 0 } = useParams('MySubscription') ?? {};
  return (
    <IpItem
      item={account}
      types={type}
      goToDetail={() => navigation.push('SelfMedia', { ID: account.ID })}
      onSendPrivateMessage={() => navigation.push('messagePrivateLetter', privateChatWith(account))}
    />
  );
}
