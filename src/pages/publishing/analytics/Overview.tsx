/*
 * Shows yesterday's key figures in one card: the columns chosen by the caller on top, likes and
 * comments below. The caller supplies captions and values, while the bottom row and the fan
 * changes are read straight from `yesterday`. That day may be missing, and the captions are then
 * shown without numbers.
 */
import { Text, View } from 'react-native';
import type { DataCenterDay } from '#/net/contract/creator';
import { scaleStyle } from '#/theme';
import { Card } from './Card';

/**
 * The caption is also the React key, so the columns of one card need different captions.
 */
interface Column {
  caption: string;
  /**
   * Undefined draws nothing, while 0 is drawn as "0", so an unknown figure and a true zero look
   * different.
   */
  value?: number;
  /** Adds the numbers of fans gained and lost. */
  showsFanChange?: boolean;
  /**
   * Shown whenever the object is present: without a `value` its label still appears, followed by a
   * blank.
   */
  note?: { label: string; value?: number };
}

interface OverviewProps {
  yesterday?: DataCenterDay;
  columns: Column[];
}

/** Yesterday's figures; unknown ones are left blank. */
export const Overview = ({ yesterday, columns }: OverviewProps) => (
  <Card title="概覽">
    <View style={styles.columns}>
      {columns.map(({ caption, value, showsFanChange, note }) => (
        <View key={caption} style={styles.column}>
          <Text style={styles.caption}>{caption}</Text>
          <View style={styles.row}>
            <Text style={styles.figure}>{value}</Text>
            {showsFanChange && (
              <Text style={styles.badge}>
                增粉 {yesterday?.AddFansCount}｜掉粉 {yesterday?.ReduceFansCount}
              </Text>
            )}
          </View>
          {note && (
            <Text style={styles.caption}>
              {note.label}
              {'   '}
              <Text style={styles.noted}>{note.value}</Text>
            </Text>
          )}
        </View>
      ))}
    </View>
    <View style={styles.cells}>
      <Cell caption="昨日點贊量" value={yesterday?.LikeCount} />
      <View style={styles.divider} />
      <Cell caption="昨日評論量" value={yesterday?.CommentCount} />
    </View>
  </Card>
);

/**
 * One half of the bottom row. It takes its prop types from `Column`, so an unknown value is
 * treated the same way there.
 */
const Cell = ({ caption, value }: Pick<Column, 'caption' | 'value'>) => (
  <View style={styles.cell}>
    <Text style={styles.caption}>{caption}</Text>
    <Text style={styles.figure}>{value}</Text>
  </View>
);

/**
 * `row` has a minimum height so that a blank figure does not pull up the note below it, and it
 * wraps so that the fan changes can move under a long number.
 */
const styles = scaleStyle({
  columns: { flexDirection: 'row', padding: 28, gap: 20 },
  column: { flex: 1, gap: 12 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12, minHeight: 56 },
  caption: { fontSize: 24, color: '$BlackL' },
  figure: { fontSize: 44, fontWeight: '700', color: '$BlackS' },
  badge: {
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 6,
    fontSize: 18,
    color: '$Primary',
    backgroundColor: '#FEF1F1',
  },
  noted: { fontWeight: '700', color: '$BlackM' },
  cells: { flexDirection: 'row', alignItems: 'center', borderTopWidth: 1, borderTopColor: '$Divider' },
  cell: { flex: 1, alignItems: 'center', gap: 8, paddingVertical: 24 },
  divider: { width: 1, height: 60, backgroundColor: '$Divider' },
});
