import type { ReactElement } from 'react';
import type { ViewProps } from 'react-native';

type CellProps = Pick<ViewProps, 'style' | 'onLayout' | 'children'>;

/** What holds a row of a list. Phones keep the list's own. */
export const ListCell: ((props: CellProps) => ReactElement) | undefined = undefined;
