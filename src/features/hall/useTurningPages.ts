import { useState } from 'react';
import type { Resource, ResourcePage } from '#/net/contract/hall';
import { reportError } from '#/platform/reportError';

type Rows = readonly Resource[] | undefined;

/** Shows one page of a list at a time, and the first again after the last. New `first` rows restart it. */
export function useTurningPages(
  first: Rows,
  fetchPage: (pageNo: number) => Promise<ResourcePage>,
  pageCount = Infinity,
) {
  const start = { first, rows: first ?? [], pageNo: 1, pageCount, isTurning: false };
  const [held, setHeld] = useState(start);
  if (held.first !== first) setHeld(start);

  async function turn() {
    const pageNo = held.pageNo < held.pageCount ? held.pageNo + 1 : 1;
    if (held.isTurning || pageNo === held.pageNo) return;
    setHeld({ ...held, isTurning: true });
    const { Resources: rows = [], TotalPage = pageNo } = (await fetchPage(pageNo).catch(reportError)) ?? {};
    const turned = rows.length ? { ...held, rows, pageNo, pageCount: TotalPage } : held;
    setHeld((now) => (now.first === first ? turned : now));
  }

  return { rows: held.rows, isTurning: held.isTurning, turn };
}
