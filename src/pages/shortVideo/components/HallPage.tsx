import { useState } from 'react';
import { Empty, StatusView } from '#/components';
import { HallList, useHallMenu } from '#/features/hall';
import { useStackNavigation } from '#/utils/navigation';

interface HallPageProps {
  active: boolean;
}

/** The tab's page of the screening hall. */
export function HallPage({ active }: HallPageProps) {
  // Its lists and pictures would load beside the tab's first video.
  const [wasShown, setWasShown] = useState(active);
  if (active && !wasShown) setWasShown(true);
  return wasShown && <FirstList active={active} />;
}

/** The hall's first list, whose links all lead to the filter. */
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
