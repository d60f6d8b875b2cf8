import { useRef, useState } from 'react';

const DOUBLE_PRESS_TIME = 500;

/**
 * Returns a function to call on each press; it tells whether the press is the second of a double press. A press right
 * after mounting counts as one, too.
 */
export function useDoublePress() {
  const [firstDraw] = useState(Date.now);
  const lastPress = useRef(firstDraw);
  return () => {
    const pause = Date.now() - lastPress.current;
    lastPress.current = Date.now();
    return pause <= DOUBLE_PRESS_TIME;
  };
}
