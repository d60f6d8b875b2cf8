import { useState } from 'react';

/** Props that can also be set through a ref. Such a value is valid until the owner changes the prop. */
export function useOverrides<Props extends object>(props: Props) {
  const [{ oldProps, overrides }, setState] = useState({ oldProps: props, overrides: {} as Partial<Props> });
  const entries = Object.entries(overrides) as [keyof Props, unknown][];
  const valid = entries.filter(([name]) => Object.is(oldProps[name], props[name]));
  // React drops this render and starts again with the valid ones.
  if (valid.length < entries.length)
    setState({ oldProps: props, overrides: Object.fromEntries(valid) as Partial<Props> });

  const override = (values: Partial<Props>) =>
    setState((state) => ({ oldProps: props, overrides: { ...state.overrides, ...values } }));
  return [{ ...props, ...overrides }, override] as const;
}
