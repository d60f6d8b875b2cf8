import { StyleSheet, Text, View } from 'react-native';
import { Icon, LinearGradientButton } from '#/components';
import { scalePx, scaleStyle } from '#/theme';
import type { progressOf } from './progress';
import type { Task } from './tasks';

interface TaskRowProps {
  task: Task;
  progress: ReturnType<typeof progressOf> | undefined;
  reward?: string;
}

export function TaskRow({ task: { title, icon, color, open }, progress, reward }: TaskRowProps) {
  const isComplete = progress !== undefined && progress.done >= progress.total;
  return (
    <View role="listitem" style={styles.row}>
      {/* The icon's colour, written as #RRGGBB, at 12 % opacity. */}
      <View style={[styles.icon, { backgroundColor: `${color}1f` }]}>
        <Icon name={icon} size={scalePx(44)} color={color} />
      </View>
      <View style={styles.texts}>
        <Text style={styles.title}>
          {title}
          {progress && `(${progress.done}/${progress.total})`}
        </Text>
        {!!reward && <Text style={styles.reward}>{reward}</Text>}
      </View>
      <LinearGradientButton
        text={isComplete ? '已完成' : '去完成'}
        disable={isComplete}
        isLinear={!isComplete}
        boxStyle={[styles.button, isComplete && styles.complete]}
        onPress={open}
      />
    </View>
  );
}

const styles = scaleStyle({
  row: {
    minHeight: 126,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    marginHorizontal: 24,
    paddingVertical: 20,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: '$Divider',
  },
  icon: { width: 76, height: 76, alignItems: 'center', justifyContent: 'center', borderRadius: 38 },
  texts: { flex: 1, gap: 6 },
  title: { fontSize: 28, color: '$BlackS' },
  reward: { fontSize: 24, color: '$Primary' },
  button: { width: 144, paddingHorizontal: 0 },
  complete: { backgroundColor: '#ECECEC' },
});
