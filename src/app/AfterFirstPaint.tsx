import { type ReactNode, useEffect, useState } from 'react';
import { afterPaint } from '#/platform/idle';

/** Holds its children back until what was drawn with it is on the screen. */
export function AfterFirstPaint({ children }: { children: ReactNode }) {
  const [isPainted, setIsPainted] = useState(false);
  useEffect(() => afterPaint(() => setIsPainted(true)), []);
  return isPainted && children;
}
