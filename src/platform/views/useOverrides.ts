import { useState } from 'react';

/** Props that can also be set through a ref. Such a value is valid until the owner changes the prop. */
export function useOverrides<Props extends object>(props: Props) {
  const [{ given, overrides }, setState] = useState({ given: props, overrides: {} as Partial<Props> });
  const names = Object.keys(overrides) as (keyof Props)[];
  const kept = names.filter((name) => Object.is(given[name], props[name]));
  if (kept.length < names.length) {
    const left = Object.fromEntries(kept.map((name) => [name, overrides[name]])) as Partial<Props>;
    setState({ given: props, overrides: left });
  }

  const override = (values: Partial<Props>) =>
    setState((now) => ({ given: props, overrides: { ...now.overrides, ...values } }));
  return [names.length ? { ...props, ...overrides } : props, override] as const;
}
