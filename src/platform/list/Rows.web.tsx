import { type CSSProperties, memo, type ReactNode, useRef } from 'react';
import type { RowWatcher } from './rowWatcher.web';
import { type RowWindowOptions, useRowWindow } from './useRowWindow.web';

interface RowsProps extends RowWindowOptions {
  renderRow: (row: number) => ReactNode;
}

/** The rows near the viewport, between two spacers for all others. Scrolling renders only this component again. */
export function Rows({ renderRow, ...options }: RowsProps) {
  const frame = useRef<HTMLDivElement>(null);
  const { drawn, watcher } = useRowWindow(frame, options);
  const parts = [
    <div key="before" data-testid="list-room" style={{ ...styles.room, height: drawn.above }} />,
    ...options.keys
      .slice(drawn.from, drawn.to)
      .map((key, at) => (
        <Row key={`row ${key}`} rowKey={key} row={drawn.from + at} renderRow={renderRow} watcher={watcher} />
      )),
    <div key="after" data-testid="list-room" style={{ ...styles.room, height: drawn.below }} />,
  ];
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

const Row = memo(function Row({ rowKey, row, renderRow, watcher }: RowProps) {
  return (
    <div ref={(element) => watcher.measure(element!, rowKey)} style={styles.row}>
      {renderRow(row)}
    </div>
  );
});

const styles = {
  // Scroll anchoring must hold on to a row, never to a spacer. On an empty screen it has chosen the frame, and it would
  // stay with that until the next scroll; turned off and on again, it chooses anew.
  frame: { flexShrink: 0 },
  room: { overflowAnchor: 'none' },
  // No containment: it costs a row that ends between two pixels the line at its lower edge.
  row: { display: 'flex', flexDirection: 'column' },
} satisfies Record<string, CSSProperties>;
