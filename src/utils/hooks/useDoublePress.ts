import { useRef, useState } from 'react';

const DOUBLE_PRESS_TIME = 500;

/** Gives the call that notes a press and tells whether it closely follows the last one, or the first draw. */
export function useDoublePress() {
  const [firstDraw] = useState(Date.now);
  const lastPress = useRef(firstDraw);
  return () => {
    const pause = Date.now() - lastPress.current;
    lastPress.current = Date.now();
    return pause <= DOUBLE_PRESS_TIME;
  };
}
