import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '#/components';
import { useNetworkType } from '#/platform/connections/network';
import { useAppSelector } from '#/store/store';
import { moderateScale } from '#/theme';
import { textOverVideo } from '../constants';
import { playerIcons } from '../icons';

/** Replaces the status bar, which iPhones hide in landscape. Visible for seconds only, so its clock stands still. */
export function StatusRow() {
  const network = useNetworkType();
  const battery = Number(useAppSelector(({ microReducer }) => microReducer.batteryLevel));
  const [time] = useState(() => dayjs().format('HH:mm'));
  return (
    <View style={styles.row}>
      <View style={styles.row}>
        {(network === 'wifi' || network === 'cellular') && (
          <Icon name={playerIcons[network]} size={moderateScale(16)} color="#fff" />
        )}
      </View>
      <Text style={styles.clock}>{time}</Text>
      <View style={[styles.row, styles.right]}>
        <Text style={styles.percent}>{battery}%</Text>
        <View style={styles.battery}>
          <View style={[styles.charge, { width: `${battery}%` }]} />
        </View>
        <View style={styles.nub} />
      </View>
    </View>
  );
}

const FAINT = 'rgba(255,255,255,.5)';

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  right: { justifyContent: 'flex-end' },
  clock: { ...textOverVideo, fontSize: moderateScale(12) },
  percent: { ...textOverVideo, marginRight: moderateScale(4), fontSize: moderateScale(10), fontWeight: '300' },
  battery: {
    width: moderateScale(20),
    height: moderateScale(10),
    padding: 1,
    borderRadius: 1,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: FAINT,
  },
  charge: { flex: 1, backgroundColor: '#fff' },
  nub: { width: 1, height: moderateScale(3), backgroundColor: FAINT },
});
