import type { DataCenterDay } from '#/net/contract/creator';

const BLUE = '#3D88FF';
const AMBER = '#FFB000';
export const AGE_COLOR = AMBER;

/** A line of the trend chart, which can be shown or hidden. */
export interface Trend {
  type: number;
  label: string;
  color: string;
  valueOf: (day: DataCenterDay) => number | undefined;
}

export const worksTrends: Trend[] = [
  { type: 1, label: '展現量', color: BLUE, valueOf: (day) => day.BrowseCount },
  { type: 2, label: '閱讀量', color: '#39C4C4', valueOf: (day) => day.BrowsingCount },
  { type: 3, label: '點贊量', color: '#2FB724', valueOf: (day) => day.LikeCount },
  { type: 4, label: '粉絲展現量', color: AMBER, valueOf: (day) => day.FansBrowseCount },
  { type: 5, label: '粉絲閱讀量', color: '#FF7A31', valueOf: (day) => day.FansBrowsingCount },
  { type: 6, label: '評論量', color: '#FF4B4B', valueOf: (day) => day.CommentCount },
];

/** The fans gained minus those lost; undefined if either number is unknown. */
export function netFansOf({ AddFansCount: gained, ReduceFansCount: lost }: Partial<DataCenterDay> = {}) {
  return gained === undefined || lost === undefined ? undefined : gained - lost;
}

export const fansTrends: Trend[] = [
  { type: 1, label: '凈增粉絲數', color: BLUE, valueOf: netFansOf },
  { type: 2, label: '總粉絲數', color: '#39C4C4', valueOf: (day) => day.AllFansCount },
  { type: 3, label: '新增粉絲量', color: '#2FB724', valueOf: (day) => day.AddFansCount },
  { type: 4, label: '流失粉絲數', color: AMBER, valueOf: (day) => day.ReduceFansCount },
];

/** The types of the trends that are selected at first. */
export const DEFAULT_TRENDS = [1, 2];

/** The chart lines of the selected trends; a flat line if none is selected. */
export function linesOf(days: DataCenterDay[], trends: Trend[], chosen: number[]) {
  const shown = trends.filter(({ type }) => chosen.includes(type));
  if (shown.length === 0) return [{ label: '', color: BLUE, data: days.map(() => 0) }];
  return shown.map(({ label, color, valueOf }) => ({ label, color, data: days.map((day) => valueOf(day) || 0) }));
}

/** The chart's date labels. In long ranges, only every n-th day has one. */
export function labelsOf(days: DataCenterDay[]) {
  const dates = days
    .map(({ Day = '' }) => String(Day))
    .map((day) => ({ year: day.slice(0, 4), monthAndDay: `${day.slice(4, 6)}/${day.slice(6, 8)}` }));
  const spansNewYear = dates[0]?.year !== dates.at(-1)?.year;
  // Over New Year, there is room for three labels with the year. Longer ranges omit it, and have at least three.
  const minLabels = spansNewYear ? 3 : 7;
  if (spansNewYear && days.length <= minLabels) return dates.map(({ year, monthAndDay }) => `${year}/${monthAndDay}`);
  const step = Math.max(Math.floor(days.length / minLabels), 1);
  return dates.map(({ monthAndDay }, index) => ((index + 1) % step === 0 ? monthAndDay : ''));
}

const sumOf = (days: DataCenterDay[], name: Exclude<keyof DataCenterDay, 'Day'>) =>
  days.reduce((sum, day) => sum + (day[name] ?? 0), 0);

export const sexesOf = (days: DataCenterDay[]) => [
  { name: '男性', total: sumOf(days, 'ManCount'), color: BLUE },
  { name: '女性', total: sumOf(days, 'WomanCount'), color: '#F94BA0' },
  { name: '保密', total: sumOf(days, 'UnknowSexCount'), color: AMBER },
];

/** Adds percentages and sorts by size, largest first. */
export function sharesOf(parts: ReturnType<typeof sexesOf>) {
  const whole = parts.reduce((sum, { total }) => sum + total, 0);
  // Rounds before `toFixed`, which would turn 1.005 into 1.00.
  const percentOf = (total: number) => (Math.round((total * 10_000) / whole) / 100).toFixed(2);
  return parts.map((part) => ({ ...part, percent: percentOf(part.total) })).sort((a, b) => b.total - a.total);
}

export const agesOf = (days: DataCenterDay[]) => [
  { label: '<18', total: sumOf(days, 'AgeUnder18Count') },
  { label: '18~23', total: sumOf(days, 'Agebetween18And23Count') },
  { label: '24~30', total: sumOf(days, 'Agebetween24And30Count') },
  { label: '31~40', total: sumOf(days, 'Agebetween31And40Count') },
  { label: '41~50', total: sumOf(days, 'Agebetween41And50Count') },
  { label: '>50', total: sumOf(days, 'AgeOn50Count') },
];
