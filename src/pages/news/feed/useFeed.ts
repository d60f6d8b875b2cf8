import { useLayoutEffect, useRef } from 'react';
import type { NewsCategory } from '#/net/contract/items';
import { useViewer } from '#/store/logins';
import { useAppSelector } from '#/store/store';
import { useInfinityList } from '#/loading';
import { type FeedEntry, isItem } from './entries';
import { requestPage } from './requestPage';

export interface FeedRow {
  key: string;
  /** The channel's page that it came with. */
  page: number;
  entry: FeedEntry;
}

/** A channel's feed. A refresh brings what the user has not seen: the page after the last one takes the list's place. */
export function useFeed(channel: NewsCategory) {
  const lastShownPage = useRef(0);
  const feed = useInfinityList<FeedRow>(
    async ({ query: { pageNo } }, [topRow]) => {
      const page = (topRow ? topRow.page - 1 : lastShownPage.current) + pageNo;
      const { entries, isEnd } = await requestPage(channel, page, !topRow);
      const keyOf = (entry: FeedEntry, at: number) =>
        isItem(entry) ? String(entry.ID) : `${channel.ID}-${page}-${at}`;
      return { rows: entries.map((entry, at) => ({ key: keyOf(entry, at), page, entry })), isEnd };
    },
    { key: useViewer(), keyOf: ({ key }) => key },
  );
  const followsNobody = useAppSelector(({ omuReducer }) => !omuReducer.attentions.length);
  const rows = followsNobody ? feed.rows.filter(({ entry }) => !('isFollowTab' in entry)) : feed.rows;
  const lastPage = feed.rows.at(-1)?.page ?? 0;
  // Ahead of the list's own effects: one that begins anew for another login asks for page 1.
  useLayoutEffect(() => {
    lastShownPage.current = lastPage;
  }, [lastPage]);
  return { ...feed, rows, listProps: { ...feed.listProps, data: rows } };
}
