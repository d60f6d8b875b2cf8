import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { BounceTouchable, Icon } from '#/components';
import { moderateScale } from '#/theme';
import { roomIcons } from '../icons';
import { handleToolBoxItemPress, type SendHandlers } from './attachments';
import { panelStyles } from './panelStyles';

export const TOOLBOX_HEIGHT = 240;
const TILE = moderateScale(50);
const IN_ROW = 4;

const TOOLS = [
  { name: '照片', id: 'photo', icon: roomIcons.photo },
  { name: '拍照', id: 'camera', icon: roomIcons.screen },
] as const;

export function TUIMessageToolBox(handlers: SendHandlers) {
  const { width } = useWindowDimensions();
  const marginLeft = (width - IN_ROW * TILE) / (IN_ROW + 1);
  return (
    <View style={[panelStyles.panel, styles.tools]}>
      {TOOLS.map(({ name, id, icon }) => (
        <BounceTouchable
          key={id}
          style={[styles.tool, { marginLeft }]}
          onPress={() => void handleToolBoxItemPress(id, handlers)}
        >
          <View style={styles.tile}>
            <Icon name={icon} size={moderateScale(26)} />
          </View>
          <Text style={styles.name}>{name}</Text>
        </BounceTouchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  tools: { height: TOOLBOX_HEIGHT, flexDirection: 'row', flexWrap: 'wrap' },
  tool: { marginTop: moderateScale(20), alignItems: 'center', alignSelf: 'flex-start', gap: moderateScale(6) },
  tile: {
    width: TILE,
    height: TILE,
    borderRadius: moderateScale(12),
    justifyContent: 'center',
    alignItems: 'center',
    backgroundColor: '#fff',
  },
  name: { fontSize: moderateScale(11), color: '#666' },
});
