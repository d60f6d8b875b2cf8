import { useState } from 'react';

/** Props that can also be set through a ref. Such a value is valid until the owner changes the prop. */
export function useOverrides<Props extends object>(props: Props) {
  const [{ oldProps, overrides }, setState] = useState({ oldProps: props, overrides: {} as Partial<Props> });
  const names = Object.keys(overrides) as (keyof Props)[];
  const validNames = names.filter((name) => Object.is(oldProps[name], props[name]));
  if (validNames.length < names.length) {
    const valid = Object.fromEntries(validNames.map((name) => [name, overrides[name]])) as Partial<Props>;
    setState({ oldProps: props, overrides: valid });
  }

  const override = (values: Partial<Props>) =>
    setState((state) => ({ oldProps: props, overrides: { ...state.overrides, ...values } }));
  return [{ ...props, ...overrides }, override] as const;
}
