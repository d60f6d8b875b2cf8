import { useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Content, Icon, PressView } from '#/components';
import { moderateScale, themeMap, verticalScale } from '#/theme';
import { NoticeHeading } from '../notices/NoticeRow';
import { CommentTextInput } from './CommentTextInput';

interface VirtualInputProps {
  boxStyle?: StyleProp<ViewStyle>;
  placeholder?: string;
  openInputModal: () => void;
}

/** A button that looks like a text field and opens the sheet with the real one. */
const VirtualInput = ({ boxStyle, placeholder = '我來說兩句', openInputModal }: VirtualInputProps) => (
  <PressView bounce={false} style={[styles.bar, boxStyle]} onPress={openInputModal}>
    <Text style={styles.inputText}>{placeholder}</Text>
  </PressView>
);

const SAMPLE = '這部片的節奏真好，最後十分鐘完全不敢眨眼。';
const REPLIES = ['阿海', '小滿'];

/** A comment with its replies. Shows sample data, because the service has no such list yet. */
export default function SecondCommentsScreen() {
  const { bottom } = useSafeAreaInsets();
  const [isOpen, setOpen] = useState(false);
  return (
    <Content>
      <ScrollView style={styles.page}>
        <View style={styles.row}>
          <NoticeHeading title="林曉彤 發表評論" time="剛剛">
            <Text style={styles.author}> 樓主</Text>
          </NoticeHeading>
          <Text style={styles.text}>{SAMPLE}</Text>
          <View style={styles.item}>
            <Text numberOfLines={2} style={styles.itemName}>
              離島一日遊：趕在日出前上山
            </Text>
          </View>
        </View>
        <Text accessibilityRole="header" style={styles.section}>
          {`回復(${REPLIES.length})`}
        </Text>
        {REPLIES.map((name) => (
          <View key={name} style={[styles.row, styles.reply]}>
            <View style={styles.heading}>
              <View style={styles.replier}>
                <NoticeHeading title={name} time="剛剛" />
              </View>
              <Text style={styles.likes}>100</Text>
              <Icon name="thumb-up-filled" size={13} color={themeMap.$Red} />
            </View>
            <Text style={styles.text}>{SAMPLE}</Text>
          </View>
        ))}
      </ScrollView>
      <VirtualInput boxStyle={bottom > 0 && { marginBottom: 0 }} openInputModal={() => setOpen(true)} />
      <CommentTextInput isOpen={isOpen} cancel={() => setOpen(false)} />
    </Content>
  );
}

const BAR_HEIGHT = verticalScale(35);

const styles = StyleSheet.create({
  page: { flex: 1 },
  row: { gap: moderateScale(8), padding: moderateScale(15) },
  author: { fontSize: moderateScale(12), color: themeMap.$Red },
  text: { fontSize: moderateScale(14), lineHeight: moderateScale(21), color: '#333' },
  item: { padding: moderateScale(10), borderRadius: moderateScale(4), backgroundColor: '#f4f5f7' },
  itemName: { fontSize: moderateScale(13), color: '#666' },
  section: {
    padding: moderateScale(15),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: '#e8e8e8',
    fontSize: moderateScale(15),
    fontWeight: '500',
    color: '#222',
  },
  reply: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: '#e8e8e8' },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  replier: { flex: 1 },
  likes: { fontSize: moderateScale(12), color: themeMap.$Red },
  bar: {
    height: BAR_HEIGHT,
    margin: moderateScale(10),
    justifyContent: 'center',
    paddingHorizontal: moderateScale(14),
    borderRadius: BAR_HEIGHT / 2,
    backgroundColor: '#f2f3f5',
  },
  inputText: { fontSize: moderateScale(13), color: '#999' },
});
