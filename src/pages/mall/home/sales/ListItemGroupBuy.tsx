import { BannerCard } from '#/features/products';
import type { Sitem } from '#/net/contract/mall';
import type { SlotDay } from './slots';
import { useSale } from './useSale';

const WORDING = { open: '立即購買', upcoming: '即將開團' };

/** `day` is a prop, because React Compiler would cache a value computed here and keep it past midnight. */
export function ListItemGroupBuy({ item, day }: { item: Sitem; day: SlotDay }) {
  const { button, press } = useSale(item, day === 'future', WORDING);
  return <BannerCard item={item} {...button} onPress={press} />;
}
