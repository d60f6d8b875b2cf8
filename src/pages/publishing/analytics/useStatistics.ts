import dayjs from 'dayjs';
import { useState } from 'react';
import { ModalDate, Toast } from '#/components';
import { CUSTOM_RANGE, presetRanges } from '#/features/publishing';
import { useRequest } from '#/loading';
import { attempt } from '#/net/attempt';
import { getDataCenter } from '#/net/endpoints/creator';
import { reportError } from '#/platform/reportError';

const FORMAT = 'YYYY-MM-DD';
const LAST_WEEK = 1;

const daysAgo = (days: number) => dayjs().subtract(days, 'day').format(FORMAT);
const rangeOf = (choice: number) => {
  const { label, days } = presetRanges.find(({ value }) => value === choice)!;
  return { choice, label, startDate: daysAgo(days), endDate: daysAgo(1) };
};
const digits = (date: string) => date.replaceAll('-', '');
const request = ({ startDate, endDate }: { startDate: string; endDate: string }) =>
  getDataCenter({ body: { DayStart: digits(startDate), DayEnd: digits(endDate) } });

/** The creator's statistics for a date range. */
export function useStatistics() {
  const [range, setRange] = useState(() => rangeOf(LAST_WEEK));
  // Without a `key`, so that the former range stays visible until `show` has loaded the next one.
  const record = useRequest(() => request(range));
  const { value, update } = record;

  async function show(next: typeof range) {
    const done = await Toast.showLoadingWhile(() => attempt(() => request(next), '加載失敗，請稍後再試'));
    if (!done) return;
    update(() => done.answer);
    setRange(next);
  }

  async function onSelected(choice: number) {
    if (choice !== CUSTOM_RANGE) return show(rangeOf(choice));
    const picked = await ModalDate.picker({
      useTwoDate: true,
      minimumDate: dayjs().subtract(3, 'month').format(FORMAT),
      maximumDate: daysAgo(1),
      startDate: range.startDate,
      endDate: range.endDate,
    }).catch(reportError);
    if (picked) await show({ ...picked, choice, label: `${picked.startDate}~${picked.endDate}` });
  }

  return {
    statistics: { yesterday: value?.Yesterday, dataList: value?.List ?? [] },
    range: { dateLabel: range.label, dateSelect: range.choice, onSelected },
    record,
  };
}

export type Statistics = ReturnType<typeof useStatistics>['statistics'];
export type StatisticsRange = ReturnType<typeof useStatistics>['range'];
