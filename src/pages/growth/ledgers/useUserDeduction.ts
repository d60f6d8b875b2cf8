import { useState } from 'react';
import type { DeductionRecord } from '#/net/contract/shop';
import { getUserDeduction, getUserDeductionDetail } from '#/net/endpoints/shop';
import { useInfinityList } from '#/loading';

export const INCOME = 1;
export const SPENDING = 0;
export type RecordType = typeof INCOME | typeof SPENDING;

type Details = Awaited<ReturnType<typeof getUserDeduction>>;

/**
 * The cash red packet with its records of one type. The service returns the first records together with the totals, and
 * further ones by the ID of the last record.
 */
export function useUserDeduction(type: RecordType) {
  const [details, setDetails] = useState<Details>();

  async function fetchGetUserDeduction() {
    const answer = await getUserDeduction();
    setDetails(answer);
    return (type === INCOME ? answer.earnList : answer.payList) ?? [];
  }

  const records = useInfinityList<DeductionRecord>(
    async ({ query }, before) => {
      const first = query.pageNo === 1 ? await fetchGetUserDeduction() : [];
      const minId = [...before, ...first].at(-1)?.id ?? 1;
      return [...first, ...(await getUserDeductionDetail({ query: { ...query, minId, type } }))];
    },
    { key: type, keyOf: ({ id }) => id },
  );
  return { details, records };
}
