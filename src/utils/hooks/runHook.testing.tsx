import { act } from 'react';
import { createRoot } from 'test-renderer';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

/** Renders a hook for tests; returns its latest result and a function that renders it again with other input. */
export function runHook<Input, Result>(useHook: (input: Input) => Result, input: Input) {
  const results: Result[] = [];
  const Probe = (props: { input: Input }) => {
    results.push(useHook(props.input));
    return null;
  };
  const root = createRoot();
  const update = (next: Input) => act(() => root.render(<Probe input={next} />));
  update(input);
  return { last: () => results.at(-1)!, update };
}
