import { act } from 'react';
import { createRoot } from 'test-renderer';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

/** Runs a hook in a component; gives what it returned last and a way to draw again with another input. */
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
