import { Children, type ComponentType, Fragment, isValidElement, type ReactElement, type ReactNode } from 'react';

/** A list's header, footer or separator. */
export type ListPart = ComponentType | ReactElement | null | undefined;

export const elementOf = (Part: ListPart) => (!Part || isValidElement(Part) ? Part : <Part />);

/** The children of a header that is a fragment or a component without hooks that returns one; undefined for others. */
export function partsOf(header: ListPart) {
  // The component is called, as its element would not tell what it returns.
  const element = typeof header === 'function' ? (header as () => ReactElement)() : header;
  const isFragment = isValidElement<{ children?: ReactNode }>(element) && element.type === Fragment;
  return isFragment ? Children.toArray(element.props.children) : undefined;
}
