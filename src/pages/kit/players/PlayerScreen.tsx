import { useState } from 'react';
import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useParams } from '#/navigation';
import { scaleStyle } from '#/theme';
import { LiveStage } from './LiveStage';
import { ShortStage } from './ShortStage';
import { ViewStage } from './ViewStage';
import { VodStage } from './VodStage';

const stages = {
  VodPlayer: VodStage,
  ShortVideoPlayer: ShortStage,
  TXViewSuper: LiveStage,
  TencentVodPlayerView: ViewStage,
};

export type PlayerName = keyof typeof stages;

/** The examples of the video players. They need a screen of their own because of full screen mode. */
export default function PlayerScreen() {
  const Stage = stages[useParams('kitPlayer').player];
  // 0 in full screen, which hides the status bar.
  const { top } = useSafeAreaInsets();
  const [events, setEvents] = useState<string[]>([]);
  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <Stage tell={(event) => setEvents((all) => [...all, event])} />
      <Text role="log" style={styles.log}>
        {events.join(', ')}
      </Text>
    </View>
  );
}

const styles = scaleStyle({
  screen: { flex: 1, gap: 20, overflow: 'hidden', backgroundColor: '$White' },
  log: { position: 'absolute', zIndex: -1, bottom: 20, marginHorizontal: 20, fontSize: 24, color: '$BlackL' },
});
