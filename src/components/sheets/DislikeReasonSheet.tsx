import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { moderateScale, scaleStyle } from '#/theme';
import { type Answers, askInSheet } from '../overlays/askInSheet';
import { overlaySlot } from '../overlays/overlayLayer';
import { PressView } from '../pressables/PressView';
import { chooseRows } from './chooseRows';

interface TextRow {
  /** The value with which the sheet resolves when this row is chosen. */
  type: string;
  /** The row's label: a text, or a `Text` element with a colour of its own. */
  text: ReactNode;
}

/** Reasons for disliking an item. Their types are mere names, most of them taken over from the share sheet. */
export const shareOptions: readonly TextRow[] = [
  { type: 'session', text: '內容質量差' },
  { type: 'timeline', text: '標題誇張' },
  { type: 'facebook', text: '虛假欺詐' },
  { type: 'whatsapp', text: '封面反感' },
  { type: 'noInterest', text: '不感興趣' },
];

const Reasons = ({ rows, confirm }: { rows: readonly TextRow[] } & Answers<string>) =>
  rows.map(({ type, text }) => (
    <PressView key={type} bounce={false} debounceTime={0} style={styles.row} onPress={() => confirm(type)}>
      <Text style={styles.text}>{text}</Text>
    </PressView>
  ));

const slot = overlaySlot();

/** Asks for one of several texts, by default for the reason of a dislike; resolves with its type. */
export const DislikeReasonSheet = {
  show: (select: readonly string[] = shareOptions.map(({ type }) => type), options = shareOptions) =>
    askInSheet<string>(slot, (answers) => <Reasons rows={chooseRows(select, options)} {...answers} />, styles.sheet),
  hide: slot.hide,
};

const styles = {
  ...scaleStyle({
    // The backdrop shows below the white rows, around the phone's own bar.
    sheet: { backgroundColor: 'transparent' },
    row: {
      height: 100,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: '$White',
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: '#ECECEC',
    },
  }),
  text: { fontSize: moderateScale(14), color: 'gray' },
};
