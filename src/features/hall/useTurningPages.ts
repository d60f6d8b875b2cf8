import { useState } from 'react';
import type { Resource, ResourcePage } from '#/net/contract/hall';
import { reportError } from '#/platform/reportError';

/** Shows one page of a list at a time, and the first again after the last. New `firstRows` restart it. */
export function useTurningPages(
  firstRows: readonly Resource[] | undefined,
  fetchPage: (pageNo: number) => Promise<ResourcePage>,
  pageCount = Infinity,
) {
  const start = { firstRows, rows: firstRows ?? [], pageNo: 1, pageCount, isTurning: false };
  const [shown, setShown] = useState(start);
  if (shown.firstRows !== firstRows) setShown(start);

  async function turn() {
    const pageNo = shown.pageNo < shown.pageCount ? shown.pageNo + 1 : 1;
    if (shown.isTurning || pageNo === shown.pageNo) return;
    setShown({ ...shown, isTurning: true });
    // Without a total, this page counts as the last one.
    const { Resources: rows = [], TotalPage = pageNo } = (await fetchPage(pageNo).catch(reportError)) ?? {};
    const turned = rows.length ? { ...shown, rows, pageNo, pageCount: TotalPage } : shown;
    setShown((now) => (now.firstRows === firstRows ? turned : now));
  }

  return { rows: shown.rows, isTurning: shown.isTurning, turn };
}
