import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useState } from 'react';
import { onUncovering } from '../overlays/uncovering';

/** The second tap of a double tap, which was meant for what stood here before, comes within this time. */
const FIRST_MOMENTS = 700;

/** True for a moment whenever the caller comes to the front: by itself, with its screen, or from under a dialog. */
export function useFirstMoments(isWanted: boolean) {
  const navigation = useContext(NavigationContext);
  const [isNew, setNew] = useState(isWanted);

  useEffect(() => {
    if (!isWanted) return;
    let timer: ReturnType<typeof setTimeout>;
    function begin() {
      clearTimeout(timer);
      setNew(true);
      timer = setTimeout(() => setNew(false), FIRST_MOMENTS);
    }
    begin();
    const endings = [onUncovering(begin), navigation?.addListener('focus', begin)];
    return () => {
      clearTimeout(timer);
      endings.forEach((end) => end?.());
    };
  }, [isWanted, navigation]);

  return isWanted && isNew;
}
