import { Platform, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { BounceTouchable, FlatList, Icon } from '#/components';
import { moderateScale, setShadow, themeMap } from '#/theme';
import { toArraySection } from '#/utils/lists';
import { roomIcons } from '../icons';
import { panelStyles } from './panelStyles';

const FACES =
  '😀😃😄😁😆😅🤣😂🙂🙃😉😊😇🥰😍🤩😘😗😚😋😛😜🤪😝🤑🤗🤭🤫🤔🤐🤨😐😑😶😏😒🙄😬😌😔😪🤤😴😷🤒🤕🤢🤮🤧🥵🥶🥴😵🤯🤠🥳😎🤓🧐😕😟🙁😮😯😲😳🥺😦😧😨😰😥😢😭😱😖😣😞😓😩😫🥱😤😡😠🤬😈👿💀💩🤡👻👽🤖😺😸😹😻😼😽🙀😿😾🙈🙉🙊';

const HANDS_AND_PEOPLE = '👋🤚✋🖖👌🤏✌🤞🤟🤘🤙👈👉👆👇☝👍👎✊👊🤛🤜👏🙌👐🤲🤝🙏💪👀👶👦👧👨👩👴👵💃🕺🏃';

const HEARTS = '💋💘💝💖💗💓💞💕💔❤🧡💛💚💙💜🤎🖤🤍💯💢💥💫💦💨💬💭💤';

const THINGS =
  '🐶🐱🐭🐰🦊🐻🐼🐯🦁🐮🐷🐸🐵🐔🐧🐤🦆🦉🐴🦄🐝🦋🐢🐙🐬🐳🌸🌹🌻🌷🌱🍀🍁🌙🌟🌈⚡🔥❄🌊🍎🍊🍋🍉🍇🍓🍑🥭🍍🥑🌽🍞🍔🍟🍕🍜🍣🍦🍰🎂🍫🍭🍵🧋🍺🍻🥂🍷⚽🏀🏈🎾🏐🏓🏸🎮🎲🎤🎧🎸🎬🎁🎉🎊🎈🏆🥇🚗🚕🚌🚲🚄🚀🏠🏖🗻⏰📱💻📷💡📚💰💊🧧🏮';

const emojis = Array.from(FACES + HANDS_AND_PEOPLE + HEARTS + THINGS);

export const EMOJI_PANEL_HEIGHT = 300;
const CELL = moderateScale(37);

interface TUIMessageEmojiProps {
  onEmojiSelect: (emoji: string) => void;
  onEmojiDelPress: () => void;
  onMessageSendPress: () => void;
}

export function TUIMessageEmoji({ onEmojiSelect, onEmojiDelPress, onMessageSendPress }: TUIMessageEmojiProps) {
  const { width } = useWindowDimensions();
  return (
    <View style={[panelStyles.panel, { height: EMOJI_PANEL_HEIGHT }]}>
      <FlatList
        data={toArraySection(emojis, Math.floor(width / CELL))}
        ListFooterComponent={null}
        contentContainerStyle={styles.content}
        renderItem={({ item: row }) => (
          <View style={styles.row}>
            {row.map((emoji) => (
              <BounceTouchable key={emoji} style={styles.cell} onPress={() => onEmojiSelect(emoji)}>
                <Text style={styles.emoji}>{emoji}</Text>
              </BounceTouchable>
            ))}
          </View>
        )}
      />
      <View style={styles.keys}>
        <BounceTouchable accessibilityLabel="刪除" style={[styles.key, styles.delete]} onPress={onEmojiDelPress}>
          <Icon name={roomIcons.deleteEmoji} size={moderateScale(28)} />
        </BounceTouchable>
        <BounceTouchable style={[styles.key, styles.send]} onPress={onMessageSendPress}>
          <Text style={styles.sendText}>發送</Text>
        </BounceTouchable>
      </View>
    </View>
  );
}

const KEY = { width: moderateScale(52), height: moderateScale(30) };
const EDGE = moderateScale(15);

const styles = StyleSheet.create({
  content: { paddingTop: moderateScale(8), paddingBottom: KEY.height + 2 * EDGE },
  row: { flexDirection: 'row', alignSelf: 'center' },
  cell: { width: CELL, height: CELL, justifyContent: 'center', alignItems: 'center' },
  emoji: { fontSize: moderateScale(Platform.OS === 'android' ? 21 : 24), color: '#000' },
  keys: { position: 'absolute', right: EDGE, bottom: EDGE, flexDirection: 'row', gap: EDGE },
  key: {
    ...KEY,
    ...setShadow({ opacity: 0.15 }),
    justifyContent: 'center',
    alignItems: 'center',
    borderRadius: moderateScale(6),
  },
  delete: { backgroundColor: '#fff' },
  send: { backgroundColor: themeMap.$Primary },
  sendText: { fontSize: moderateScale(14), color: '#fff' },
});
