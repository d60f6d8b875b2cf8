import { useState } from 'react';
import type { Resource, ResourcePage } from '#/net/contract/hall';
import { reportError } from '#/platform/reportError';

/** Shows one page of a list at a time, and the first again after the last. New `firstRows` restart it. */
export function useTurningPages(
  firstRows: readonly Resource[] | undefined,
  fetchPage: (pageNo: number) => Promise<ResourcePage>,
  firstPageCount = Infinity,
) {
  const start = { firstRows, rows: firstRows ?? [], pageNo: 1, pageCount: firstPageCount, isTurning: false };
  const [shown, setShown] = useState(start);
  if (shown.firstRows !== firstRows) setShown(start);

  async function turn() {
    const pageNo = shown.pageNo < shown.pageCount ? shown.pageNo + 1 : 1;
    if (shown.isTurning || pageNo === shown.pageNo) return;
    setShown({ ...shown, isTurning: true });
    const page = await fetchPage(pageNo).catch(reportError);
    // Without a total, this page counts as the last one.
    const { Resources: rows = [], TotalPage: pageCount = pageNo } = page ?? {};
    const turned = rows.length ? { rows, pageNo, pageCount } : {};
    setShown((now) => (now.firstRows === firstRows ? { ...now, ...turned, isTurning: false } : now));
  }

  return { rows: shown.rows, isTurning: shown.isTurning, turn };
}
