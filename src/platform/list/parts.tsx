import { Children, type ComponentType, Fragment, isValidElement, type ReactElement, type ReactNode } from 'react';

/** A header, footer or separator, as a list takes them. */
export type ListPart = ComponentType | ReactElement | null | undefined;

export const elementOf = (Part: ListPart) => (!Part || isValidElement(Part) ? Part : <Part />);

/** The children of a header that is a fragment, or a function that gives one. */
export function partsOf(header: ListPart) {
  const element = typeof header === 'function' ? (header as () => ReactElement)() : header;
  const isFragment = isValidElement<{ children?: ReactNode }>(element) && element.type === Fragment;
  return isFragment ? Children.toArray(element.props.children) : undefined;
}
