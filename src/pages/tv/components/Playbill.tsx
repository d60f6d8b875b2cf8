import { Text, View } from 'react-native';
import { DotIndicator, LOAD_FAILED, StatusView } from '#/components';
import type { TvTurn } from '#/net/contract/live';
import { dialogColors, scaleStyle } from '#/theme';
import { i18n } from '#/utils/i18n';
import { startOf } from '../playbill';
import type { usePlaybill } from '../usePlaybill';
import { MarkedList } from './MarkedList';

/** In points, unlike the sizes in `styles`. */
const ROW_HEIGHT = 40;

export function Playbill({ days, running, hasFailed, reload }: ReturnType<typeof usePlaybill>) {
  if (!days)
    return (
      <View style={styles.waiting}>
        {hasFailed ? <StatusView {...LOAD_FAILED} style={styles.failed} onPress={reload} /> : <DotIndicator />}
      </View>
    );

  const rows = [i18n('today'), ...days.today, i18n('tomorrow'), ...days.tomorrow];
  return (
    <MarkedList
      role="list"
      accessibilityLabel={i18n('playbill')}
      style={styles.list}
      data={rows}
      rowHeight={ROW_HEIGHT}
      marked={running ? rows.indexOf(running) : -1}
      viewPosition={0.4}
      renderItem={({ item }) => (
        <View role="listitem" style={[styles.row, { height: ROW_HEIGHT }]}>
          {typeof item === 'string' ? (
            <Text style={styles.day}>{item}</Text>
          ) : (
            <Programme turn={item} isRunning={item === running} />
          )}
        </View>
      )}
    />
  );
}

const Programme = ({ turn, isRunning }: { turn: TvTurn; isRunning: boolean }) => (
  <>
    <Text numberOfLines={1} style={[styles.name, isRunning && styles.running]}>
      {turn.Name}
    </Text>
    <Text style={[styles.start, isRunning && styles.running]}>{isRunning ? i18n('playing') : startOf(turn)}</Text>
  </>
);

const styles = scaleStyle({
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  failed: { minHeight: 0 },
  list: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 20, paddingHorizontal: 30 },
  day: {
    paddingHorizontal: 16,
    overflow: 'hidden',
    borderRadius: 6,
    fontSize: 22,
    lineHeight: 38,
    color: '$White',
    backgroundColor: dialogColors.themeBlueColor,
  },
  name: { flex: 1, fontSize: 28, color: '$BlackS' },
  start: { fontSize: 26, color: '$BlackL' },
  running: { color: '$Primary' },
});
