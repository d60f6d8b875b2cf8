import type { ExpressRecord, RegionNode, SelfOrder } from '#/net/contract/orders';
import type { User, World } from '../world';

/** The tracking steps of a parcel in order, each with its status and text. */
const JOURNEY: [status: number, tell: (district: string) => string][] = [
  [0, () => '順豐速運 已收取快件，寄出地【葵涌倉庫】'],
  [1, () => '快件已到達【青衣中轉場】，正在分揀'],
  [1, (district) => `快件已離開【青衣中轉場】，正送往【${district}營業點】`],
  [1, (district) => `快件已到達【${district}營業點】，準備安排派送`],
  [2, () => '快件正在派送途中，派送員陳師傅會在上門前致電，請保持電話暢通'],
  [3, () => '快件已簽收，簽收人：本人。感謝使用順豐速運，期待再次為您服務'],
];

export const JOURNEY_LENGTH = JOURNEY.length;

const NOT_COLLECTED = -1;

function nameOf(regions: readonly RegionNode[], id: number | undefined): string | undefined {
  for (const region of regions) {
    const name = region.id === id ? region.name : nameOf(region.Children ?? [], id);
    if (name) return name;
  }
  return undefined;
}

/** The tracking of an order's parcel; without data until the carrier has collected it. */
export function trackParcel({ regions }: World, { parcels }: User, { id, Receiver }: SelfOrder): ExpressRecord {
  const district = nameOf(regions, Receiver?.regionId) ?? '當地';
  const times = parcels[id] ?? [];
  const passed = JOURNEY.slice(0, times.length).map(([status, tell]) => ({ status, text: tell(district) }));
  return {
    brand: 'SFEXPRESS',
    status: passed.at(-1)?.status ?? NOT_COLLECTED,
    no: `SF${String(id * 7919).padStart(13, '1')}`,
    data: passed.map(({ text }, index) => ({ status: text, time: new Date(times[index]!).toISOString() })).reverse(),
  };
}
