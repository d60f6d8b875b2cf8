import { useState } from 'react';
import { Empty, StatusView } from '#/components';
import { HallList, useHallMenu } from '#/features/hall';
import { useStackNavigation } from '#/navigation';

interface HallPageProps {
  active: boolean;
}

/** The screening hall as a page of the short-video tab. */
export function HallPage({ active }: HallPageProps) {
  // It is mounted when first shown, so that it does not slow down the tab's first video.
  const [wasShown, setWasShown] = useState(active);
  if (active && !wasShown) setWasShown(true);
  return wasShown && <FirstList active={active} />;
}

/** The hall's first list. Its links open the filter. */
function FirstList({ active }: HallPageProps) {
  const navigation = useStackNavigation();
  const { entries, failure } = useHallMenu();
  if (failure) return <StatusView {...failure} />;
  if (!entries[0]) return <Empty />;
  return (
    <HallList
      classifyItem={entries[0]}
      active={active}
      onMore={(item) => navigation.navigate('Classify', { item, category: {} })}
    />
  );
}
