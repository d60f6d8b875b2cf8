import { Text, View } from 'react-native';
import { Icon } from '#/components';
import type { ExpressRecord } from '#/net/contract/orders';
import { FittingText } from '#/platform/views/FittingText';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { formatDate } from '#/utils/time/dates';
import { orderIcons } from '../order/icons';

type Step = NonNullable<ExpressRecord['data']>[number];

/** The tracking history of a parcel, newest first. */
export const Steps = ({ steps }: { steps: Step[] }) => (
  <View role="list" style={styles.steps}>
    {steps.map((step, at) => (
      <StepNode key={at} step={step} isFirst={at === 0} isLast={at === steps.length - 1} />
    ))}
  </View>
);

interface StepNodeProps {
  step: Step;
  isFirst: boolean;
  isLast: boolean;
}

function StepNode({ step: { status, time }, isFirst, isLast }: StepNodeProps) {
  const { $Primary, $BlackXL } = themeMap;
  return (
    <View role="listitem" style={styles.step}>
      <View style={styles.moment}>
        <FittingText style={[styles.clock, isFirst && styles.latest]}>{formatDate(time, 'HH:mm')}</FittingText>
        <FittingText style={styles.date}>{formatDate(time, 'MM-DD')}</FittingText>
      </View>
      <View style={styles.rail}>
        {!isLast && <View style={styles.line} />}
        <View style={styles.mark}>
          <Icon
            name={isFirst ? orderIcons.done : orderIcons.passed}
            size={scalePx(36)}
            color={isFirst ? $Primary : $BlackXL}
          />
        </View>
      </View>
      <Text style={[styles.text, isFirst && styles.latest]}>{status}</Text>
    </View>
  );
}

const styles = scaleStyle({
  steps: { paddingTop: 10, paddingHorizontal: 30 },
  step: { minHeight: 104, flexDirection: 'row' },
  moment: { width: 90, alignItems: 'flex-end' },
  clock: { fontSize: 26, lineHeight: 36, color: '$BlackL' },
  date: { fontSize: 20, lineHeight: 28, color: '$BlackL' },
  rail: { width: 76, alignItems: 'center' },
  line: { position: 'absolute', top: 18, height: '100%', width: 2, backgroundColor: '$Divider' },
  mark: { backgroundColor: '$White' },
  text: { flex: 1, paddingBottom: 44, fontSize: 26, lineHeight: 36, color: '$BlackL' },
  latest: { color: '$BlackS' },
});
