import { ScrollView, StyleSheet, Text, View } from 'react-native';
import type { IconName } from '#/assets/icons';
import { moderateScale, scalePx, themeMap, windowHeight } from '#/theme';
import { Icon } from '../images/Icon';
import { Image, type ImageProps } from '../images/Image';
import { type Answers, askInSheet } from '../overlays/askInSheet';
import { overlaySlot } from '../overlays/overlayLayer';
import { PressView, type PressViewProps } from '../pressables/PressView';

export interface ActionRow {
  label: string;
  logo?: ImageProps['src'];
  icon?: { name: IconName; color?: string };
}

interface ChoicesProps<Row> extends Pick<PressViewProps, 'noEarlyPress'> {
  data: readonly Row[];
}

function Choices<Row extends ActionRow>({ data, noEarlyPress, confirm, cancel }: ChoicesProps<Row> & Answers<Row>) {
  return (
    <>
      <ScrollView style={styles.rows}>
        {data.map((row) => (
          <PressView
            key={row.label}
            bounce={false}
            noEarlyPress={noEarlyPress}
            style={styles.row}
            onPress={() => confirm(row)}
          >
            {row.logo && <Image src={row.logo} resizeMode="contain" style={styles.logo} />}
            {row.icon && (
              <View style={styles.icon}>
                <Icon size={moderateScale(25)} {...row.icon} />
              </View>
            )}
            <Text style={styles.label}>{row.label}</Text>
          </PressView>
        ))}
      </ScrollView>
      <PressView bounce={false} style={styles.cancel} onPress={cancel}>
        <Text style={styles.cancelText}>取消</Text>
      </PressView>
    </>
  );
}

const slot = overlaySlot();

/** Asks for one of several rows; resolves with the chosen row. */
export const ActionSheet = {
  picker: <Row extends ActionRow>(data: readonly Row[] = [], options?: Pick<PressViewProps, 'noEarlyPress'>) =>
    askInSheet<Row>(slot, (answers) => <Choices data={data} {...options} {...answers} />),
  hide: slot.hide,
};

const centered = { height: moderateScale(45), alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  rows: { flexGrow: 0, maxHeight: windowHeight * 0.7 },
  row: {
    ...centered,
    flexDirection: 'row',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#ECECEC',
  },
  logo: { width: moderateScale(36), height: moderateScale(36) },
  icon: { marginRight: scalePx(10) },
  label: { fontSize: moderateScale(14), color: themeMap.$BlackS },
  cancel: { ...centered, marginBottom: moderateScale(10) },
  cancelText: { fontSize: moderateScale(16), color: themeMap.$Primary },
});
