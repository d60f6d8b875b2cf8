import { type CSSProperties, memo, type ReactNode, useRef } from 'react';
import type { RowWatcher } from './rowWatcher.web';
import { type RowWindowOptions, useRowWindow } from './useRowWindow.web';

interface RowsProps extends RowWindowOptions {
  renderRow: (row: number) => ReactNode;
}

/** Renders the rows near the visible area between two spacers. Only this component renders during scrolling. */
export function Rows({ renderRow, ...options }: RowsProps) {
  const frame = useRef<HTMLDivElement>(null);
  const { drawn, watcher } = useRowWindow(frame, options);
  const parts = [
    <div key="before" data-testid="list-spacer" style={{ ...styles.spacer, height: drawn.above }} />,
    ...options.keys
      .slice(drawn.from, drawn.to)
      .map((key, index) => (
        <Row key={`row ${key}`} rowKey={key} row={drawn.from + index} renderRow={renderRow} watcher={watcher} />
      )),
    <div key="after" data-testid="list-spacer" style={{ ...styles.spacer, height: drawn.below }} />,
  ];
  // While no row is in sight, the browser takes this frame as its scroll anchor. Switching anchoring off and on makes it
  // pick a row again.
  return (
    <div ref={frame} style={{ ...styles.frame, overflowAnchor: drawn.fillsBlank ? 'none' : 'auto' }}>
      {options.inverted ? parts.reverse() : parts}
    </div>
  );
}

interface RowProps extends Pick<RowsProps, 'renderRow'> {
  rowKey: string;
  row: number;
  watcher: RowWatcher;
}

/** With `memo`, as the compiler keeps only the whole list of rows, which scrolling changes. */
const Row = memo(function Row({ rowKey, row, renderRow, watcher }: RowProps) {
  return (
    <div ref={(element) => watcher.measure(element!, rowKey)} style={styles.row}>
      {renderRow(row)}
    </div>
  );
});

const styles = {
  frame: { flexShrink: 0 },
  // The browser's scroll anchor has to be a row, never a spacer.
  spacer: { overflowAnchor: 'none' },
  // Rows have no CSS containment: it would cut off their bottom border when they end at a fraction of a pixel.
  row: { display: 'flex', flexDirection: 'column' },
} satisfies Record<string, CSSProperties>;
