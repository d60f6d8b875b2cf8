import { useState } from 'react';
import { Empty } from '#/components';
import { HallList } from '#/features/hall';
import { useAppSelector } from '#/store/store';
import { useStackNavigation } from '#/utils/navigation';

/** The tab's page of the screening hall: its first list, whose links all lead to the filter. */
export function HallPage({ active }: { active: boolean }) {
  const navigation = useStackNavigation();
  const entries = useAppSelector(({ mainReducer }) => mainReducer.hallMenuTabListPro);
  // Its lists and pictures would load beside the tab's first video.
  const [wasShown, setWasShown] = useState(active);
  if (active && !wasShown) setWasShown(true);
  if (!wasShown) return null;
  if (!entries[0]) return <Empty />;
  return (
    <HallList
      classifyItem={entries[0]}
      active={active}
      onMore={(item) => navigation.navigate('Classify', { item, category: {} })}
    />
  );
}
