import { getItems } from '#/net/endpoints/items';
import { useViewer } from '#/store/logins';
import { useRequest } from '#/loading';

async function requestHot(Offset: number) {
  const { List = [] } = await getItems({
    body: { Offset, Limit: 20, Conditions: { SortType: 1, Status: 2, CategoryType: 1, Label: 1 } },
  });
  return List;
}

async function requestHotLists() {
  const [hotList, recommendList] = await Promise.all([requestHot(1), requestHot(2)]);
  return { hotList, recommendList };
}

/** The rankings above the trending channel's feed. The feed waits for them, because they would push it down. */
export function useHotLists(enabled: boolean) {
  const { value, isLoading, reload } = useRequest(requestHotLists, { key: useViewer(), enabled });
  return { lists: value, isAwaited: isLoading && !value, reload: () => enabled && reload() };
}
