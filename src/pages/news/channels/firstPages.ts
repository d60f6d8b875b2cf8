import { reportError } from '#/platform/reportError';
import { taskQueue } from '#/platform/taskQueue';
import { appStorage } from '#/store/appStorage';
import { NEWS_LIST_STORAGE } from '#/utils/constants';
import { parseArray } from '#/utils/text/json';

interface FirstPage {
  /** The channel's ID. */
  ID: number;
  list: readonly object[];
}

async function write(page: FirstPage) {
  const pages = parseArray<FirstPage>((await appStorage.getItem(NEWS_LIST_STORAGE).catch(reportError)) ?? undefined);
  const index = pages.findIndex(({ ID }) => ID === page.ID);
  if (index < 0) pages.push(page);
  else pages[index] = page;
  await appStorage.setItem(NEWS_LIST_STORAGE, pages);
}

const enqueue = taskQueue();

/** Stores a channel's first page; no screen reads it yet. All channels share one entry, so writes are queued. */
export const keepFirstPage = (page: FirstPage) => enqueue(() => write(page));
