import { FlatList, PageView } from '#/components';
import { IpItem } from '#/features/authorCard';
import { privateChatWith } from '#/features/chat';
import { useRemovedMarks } from '#/features/marks';
import { type PageRequest, useInfinityList } from '#/loading';
import { useParams, useStackNavigation } from '#/navigation';
import { postAttentions } from '#/net/endpoints/account';
import { useUserInfo } from '#/store/selectors';

export default function MySubscriptionScreen() {
  const navigation = useStackNavigation();
  const { type = 0 } = useParams('MySubscription') ?? {};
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
      <FlatList
        {...listProps}
        renderItem={({ item }) => (
          <IpItem
            item={item}
            types={type}
            goToDetail={() => navigation.push('SelfMedia', { ID: item.ID })}
            onSendPrivateMessage={() => navigation.push('messagePrivateLetter', privateChatWith(item))}
          />
        )}
      />
    </PageView>
  );
}
