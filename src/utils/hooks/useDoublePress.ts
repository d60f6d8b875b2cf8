import { useRef, useState } from 'react';

const DOUBLE_PRESS_TIME = 500;

/** Returns a function to call at each press. It tells whether the press closely follows the last one, or the mounting. */
export function useDoublePress() {
  const [firstDraw] = useState(Date.now);
  const lastPress = useRef(firstDraw);
  return () => {
    const pause = Date.now() - lastPress.current;
    lastPress.current = Date.now();
    return pause <= DOUBLE_PRESS_TIME;
  };
}
