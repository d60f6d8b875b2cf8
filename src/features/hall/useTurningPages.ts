import { useState } from 'react';
import type { Resource, ResourcePage } from '#/net/contract/hall';
import { reportError } from '#/platform/reportError';

/** Shows one page of a list at a time, and the first again after the last. New `first` rows restart it. */
export function useTurningPages(
  first: readonly Resource[] | undefined,
  fetchPage: (pageNo: number) => Promise<ResourcePage>,
  pageCount = Infinity,
) {
  const start = { first, rows: first ?? [], pageNo: 1, pageCount, isTurning: false };
  const [shown, setShown] = useState(start);
  if (shown.first !== first) setShown(start);

  async function turn() {
    const pageNo = shown.pageNo < shown.pageCount ? shown.pageNo + 1 : 1;
    if (shown.isTurning || pageNo === shown.pageNo) return;
    setShown({ ...shown, isTurning: true });
    const { Resources: rows = [], TotalPage = pageNo } = (await fetchPage(pageNo).catch(reportError)) ?? {};
    const turned = rows.length ? { ...shown, rows, pageNo, pageCount: TotalPage } : shown;
    setShown((now) => (now.first === first ? turned : now));
  }

  return { rows: shown.rows, isTurning: shown.isTurning, turn };
}
