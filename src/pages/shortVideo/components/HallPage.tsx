import { useState } from 'react';
import { Empty, StatusView } from '#/components';
import { HallList, useHallMenu } from '#/features/hall';
import { useStackNavigation } from '#/navigation';

interface HallPageProps {
  active: boolean;
}

/** The films and TV page of the short video tab. */
export function HallPage({ active }: HallPageProps) {
  // Mounted when it is first shown, so that it does not delay the tab's first video.
  const [wasShown, setWasShown] = useState(active);
  if (active && !wasShown) setWasShown(true);
  return wasShown && <FirstList active={active} />;
}

/** The first list of films and TV, with links to the filter. */
function FirstList({ active }: HallPageProps) {
  const navigation = useStackNavigation();
  const { entries, failure } = useHallMenu();
  if (failure) return <StatusView {...failure} />;
  if (!entries[0]) return <Empty />;
  return (
    <HallList
      classifyItem={entries[0]}
      active={active}
      goClassifyIndex={(item) => navigation.navigate('Classify', { item, category: {} })}
    />
  );
}
