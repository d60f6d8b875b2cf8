import { useState } from 'react';
import type { Resource, ResourcePage } from '#/net/contract/hall';
import { reportError } from '#/platform/reportError';

/** The number of the page after this one: the first again after the last, undefined if there is only one. */
function pageAfter(pageNo: number, pageCount: number) {
  if (pageNo < pageCount) return pageNo + 1;
  return pageNo === 1 ? undefined : 1;
}

/** Shows one page of a list at a time. New `firstRows` restart it, and a page of the former list is ignored. */
export function useTurningPages(
  firstRows: readonly Resource[] | undefined,
  fetchPage: (pageNo: number) => Promise<ResourcePage>,
  pageCount = Infinity,
) {
  const start = { firstRows, rows: firstRows ?? [], nextPage: pageAfter(1, pageCount), isTurning: false };
  const [shown, setShown] = useState(start);
  if (shown.firstRows !== firstRows) setShown(start);

  async function turn() {
    const pageNo = shown.nextPage;
    if (shown.isTurning || !pageNo) return;
    setShown({ ...shown, isTurning: true });
    const page = await fetchPage(pageNo).catch(reportError);
    // Without a total, this page counts as the last, and page 1 then as the only one. An empty one is asked for again.
    const { Resources: rows = [], TotalPage = pageNo } = page ?? {};
    const turned = rows.length ? { rows, nextPage: pageAfter(pageNo, TotalPage) } : {};
    setShown((now) => (now.firstRows === firstRows ? { ...now, ...turned, isTurning: false } : now));
  }

  return { rows: shown.rows, isTurning: shown.isTurning, turn };
}
