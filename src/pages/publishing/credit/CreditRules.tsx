import { Text, View, type ViewProps } from 'react-native';
import { scaleStyle } from '#/theme';
import { creditRules, deductionTable } from './rules';

const marks = [
  { points: '0分', effect: '賬號封禁', color: '#F04142', place: 'start' },
  { points: '60分', effect: '', color: '#666666', place: 'middle' },
  { points: '100分', effect: '權益申請', color: '#8A6440', place: 'end' },
] as const;

/** The rules of the credit score, which are the same for all users. */
export const CreditRules = ({ onLayout }: Pick<ViewProps, 'onLayout'>) => (
  <View style={styles.section} onLayout={onLayout}>
    <View style={styles.heading}>
      <View style={styles.bar} />
      <Text accessibilityRole="header" style={styles.headingText}>
        規則介紹
      </Text>
    </View>
    <Text style={styles.warning}>權益取消（恢復至100分可重新申請）</Text>
    <Scale />
    {creditRules.map(({ title, paragraphs }) => (
      <View key={title} style={styles.block}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.body}>{paragraphs.join('\n\n')}</Text>
      </View>
    ))}
    <Text style={[styles.title, styles.block]}>扣分細則</Text>
    <View style={styles.table}>
      {deductionTable.map(([violation, points]) => (
        <View key={violation} style={styles.row}>
          <Text style={[styles.cell, styles.first]}>{violation}</Text>
          <Text style={styles.cell}>{points}</Text>
        </View>
      ))}
    </View>
  </View>
);

const Scale = () => (
  <View style={styles.scale}>
    <View style={styles.line} />
    {marks.map(({ points, effect, color, place }) => (
      <View key={points} style={[styles.mark, styles[place]]}>
        <View style={styles.circle} />
        <Text style={[styles.markText, { color }]}>{points}</Text>
        <Text style={[styles.markText, { color }]}>{effect}</Text>
      </View>
    ))}
  </View>
);

const styles = scaleStyle({
  section: { padding: 32, paddingBottom: 100 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  bar: { width: 8, height: 32, borderRadius: 4, backgroundColor: '#f39800' },
  headingText: { fontSize: 34, fontWeight: '700', color: '$BlackS' },
  warning: {
    marginTop: 28,
    padding: 20,
    borderRadius: 8,
    fontSize: 26,
    textAlign: 'center',
    color: '#F04142',
    backgroundColor: '#FEF1F1',
    overflow: 'hidden',
  },
  scale: { height: 140, marginTop: 40 },
  line: { position: 'absolute', top: 11, left: 0, right: 0, height: 4, backgroundColor: '#F04142' },
  mark: { position: 'absolute' },
  start: { left: 0, alignItems: 'flex-start' },
  middle: { left: '60%', alignItems: 'center', transform: [{ translateX: '-50%' }] },
  end: { right: 0, alignItems: 'flex-end' },
  circle: {
    width: 26,
    height: 26,
    marginBottom: 12,
    borderWidth: 4,
    borderColor: '#F04142',
    borderRadius: 13,
    backgroundColor: '$White',
  },
  markText: { fontSize: 24, lineHeight: 36 },
  block: { marginTop: 32 },
  title: { fontSize: 28, lineHeight: 42, fontWeight: '700', color: '$BlackS' },
  body: { marginTop: 16, fontSize: 26, lineHeight: 42, color: '$BlackM' },
  table: { marginTop: 20, borderTopWidth: 0.5, borderLeftWidth: 0.5, borderColor: '#DDD' },
  row: { flexDirection: 'row', minHeight: 70 },
  cell: {
    flex: 1,
    paddingHorizontal: 12,
    borderRightWidth: 0.5,
    borderBottomWidth: 0.5,
    borderColor: '#DDD',
    fontSize: 26,
    lineHeight: 70,
    textAlign: 'center',
    color: '$BlackM',
  },
  first: { flex: 2 },
});
