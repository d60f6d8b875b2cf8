import { Activity, type RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDebounce } from '#/utils/hooks/hooks';
import type { Sending } from '../sending';
import { EMOJI_PANEL_HEIGHT, TUIMessageEmoji } from './TUIMessageEmoji';
import type { TUIMessageInputBarHandle } from './TUIMessageInputBar';
import { TOOLBOX_HEIGHT, TUIMessageToolBox } from './TUIMessageToolBox';
import type { Drivers, PanelName } from './useDrivers';

export const panelHeights = { keyboard: 0, emoji: EMOJI_PANEL_HEIGHT, toolbox: TOOLBOX_HEIGHT };
export const TALLEST_PANEL = Math.max(...Object.values(panelHeights));

interface PanelsProps {
  /** React Compiler recognizes refs by names ending in `Ref`. Otherwise, all emojis would render again with the room. */
  barRef: RefObject<TUIMessageInputBarHandle | null>;
  drivers: Drivers;
  sending: Sending;
}

/** The emoji and attachment panels, which replace the keyboard. They are rendered in advance, to open without delay. */
export function Panels({ barRef, drivers: { panel, show }, sending }: PanelsProps) {
  // A closed panel stays visible while it slides down, which takes 200 ms.
  const lastPanel = useDebounce(panel, 300);
  const visiblePanel = panel ?? lastPanel;
  const modeOf = (name: PanelName) => (name === visiblePanel ? 'visible' : 'hidden');
  return (
    <View style={styles.panels}>
      <Activity mode={modeOf('emoji')}>
        <TUIMessageEmoji
          onEmojiSelect={(emoji) => barRef.current?.addTextValue(emoji)}
          onEmojiDelPress={() => barRef.current?.deleteTextValue()}
          onMessageSendPress={() => barRef.current?.handleSendMessage()}
        />
      </Activity>
      <Activity mode={modeOf('toolbox')}>
        <TUIMessageToolBox
          onSendPicture={sending.handleSendPicture}
          onSendVideo={sending.handleSendVideo}
          onReselect={() => show('toolbox')}
        />
      </Activity>
    </View>
  );
}

const styles = StyleSheet.create({ panels: { height: TALLEST_PANEL } });
