import { Fragment, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BannerCard } from '#/features/products';
import type { ActivitySlot, Sitem } from '#/net/contract/mall';
import { scaleStyle } from '#/theme';
import { dayOfSlot, shownSlot, type SlotDay } from './slots';
import { SlotTab } from './SlotTab';
import { useSale } from './useSale';

const WORDING = { open: '立即購買', upcoming: '即將開團' };

interface ListItemGroupBuyProps {
  item: Sitem;
  /** Computed by the section at each reload: React Compiler would reuse a card's own result, even after midnight. */
  day: SlotDay;
  onRefused: () => void;
}

function ListItemGroupBuy({ item, day, onRefused }: ListItemGroupBuyProps) {
  const { button, press } = useSale(item, day === 'future', WORDING, onRefused);
  return <BannerCard item={item} {...button} onPress={press} />;
}

const TABS: Record<SlotDay, { title: string; note: string }> = {
  past: { title: '昨日團品', note: '爆款返場' },
  today: { title: '今日團品', note: '火爆開團中' },
  future: { title: '明日預告', note: '即將開團' },
};

/** The group buying section: tabs for the days, and the selected day's products. */
export function ListSectionGroupBuy({ data, onRefused }: { data: ActivitySlot<Sitem>[]; onRefused: () => void }) {
  // A position, because the dates move on at midnight: whoever has chosen "today" then sees the new day.
  const [chosenIndex, setChosenIndex] = useState(() => data.findIndex(({ autoShow }) => autoShow === 1));
  // A reload may bring fewer days.
  const slot = data[chosenIndex] ?? shownSlot(data);
  return (
    <View role="region" aria-label="團購" style={styles.section}>
      <View role="tablist" style={styles.tabs}>
        {data.map((each, slotIndex) => (
          <Fragment key={slotIndex}>
            <SlotTab
              {...TABS[dayOfSlot(each.startAt)]}
              isSelected={each === slot}
              style={styles.tab}
              onSelect={() => setChosenIndex(slotIndex)}
            />
            <View style={styles.divider} />
          </Fragment>
        ))}
      </View>
      <View style={styles.cards}>
        {slot?.Sitem?.map((item, row) => (
          // The id is in the key, so that a press never acts on another product that has just moved here.
          <ListItemGroupBuy key={`${row} ${item.id}`} item={item} day={dayOfSlot(slot.startAt)} onRefused={onRefused} />
        ))}
      </View>
    </View>
  );
}

const styles = scaleStyle({
  section: { marginTop: 20 },
  cards: { gap: 20 },
  tabs: { flexDirection: 'row', alignItems: 'center', backgroundColor: '$White' },
  tab: { flex: 1 },
  divider: { width: StyleSheet.hairlineWidth, height: 56, backgroundColor: '$Divider' },
});
