import { useInfinityList } from '#/loading';
import type { NewsCategory } from '#/net/contract/items';
import { useViewer } from '#/store/logins';
import { useDeletedItems } from '#/store/selectors';
import { useAppSelector } from '#/store/store';
import { type FeedEntry, isItem } from './entries';
import { requestPage } from './requestPage';

export interface FeedRow {
  key: string;
  entry: FeedEntry;
}

/** The feed of a page that always shows the same channel. A refresh brings what the user has not seen yet. */
export function useFeed(channel: NewsCategory) {
  const feed = useInfinityList<FeedRow>(
    async ({ query: { pageNo } }, before) => {
      // The page at the top has no rows before it, also after a refresh, which replaces them all.
      const { entries, isEnd } = await requestPage(channel, pageNo, !before.length);
      const rows = entries.map((entry, index) => ({
        key: isItem(entry) ? String(entry.ID) : `${channel.ID}-${pageNo}-${index}`,
        entry,
      }));
      return { rows, isEnd };
    },
    { key: useViewer(), keyOf: ({ key }) => key, refreshesOnward: true },
  );
  const followsNobody = useAppSelector(({ omuReducer }) => !omuReducer.attentions?.length);
  const deleted = useDeletedItems();
  const isDeleted = (entry: FeedEntry) => isItem(entry) && deleted[entry.ID];
  const isEmptyStrip = (entry: FeedEntry) => 'isFollowTab' in entry && followsNobody;
  // Hidden rows are left out, since the articles' layout depends on their index in the list.
  const rows = feed.rows.filter(({ entry }) => !isDeleted(entry) && !isEmptyStrip(entry));
  return { ...feed, rows, listProps: { ...feed.listProps, data: rows } };
}
