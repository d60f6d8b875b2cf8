import { BannerCard } from '#/features/products';
import type { Sitem } from '#/net/contract/mall';
import { dayOfSlot } from '../../slots';
import { useSale } from './useSale';

const WORDING = { open: '立即購買', upcoming: '即將開團' };

export function ListItemGroupBuy({ item, startAt }: { item: Sitem; startAt: string }) {
  const { button, press } = useSale(item, dayOfSlot(startAt) === 'future', WORDING);
  return <BannerCard item={item} {...button} onPress={press} />;
}
