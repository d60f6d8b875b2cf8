import { useState } from 'react';
import { View } from 'react-native';
import { KestroSlider, PureSwitch } from '#/components';
import { ProgressBar } from '#/features/player';
import { useStackNavigation } from '#/navigation';
import { scaleStyle } from '#/theme';
import { Example, Tries } from '../components/Example';
import { addressOf } from '../players/media';

export default function Players() {
  const { push } = useStackNavigation();
  const [isOn, setOn] = useState(false);
  const [value, setValue] = useState(30);
  const [progress, setProgress] = useState(30);
  const [reached, setReached] = useState<number>();
  return (
    <>
      <Example title="Players">
        <Tries
          tries={{
            VodPlayer: () => push('kitPlayer', { player: 'VodPlayer' }),
            ShortVideoPlayer: () => push('kitPlayer', { player: 'ShortVideoPlayer' }),
            TXViewSuper: () => push('kitPlayer', { player: 'TXViewSuper' }),
            TencentVodPlayerView: () => push('kitPlayer', { player: 'TencentVodPlayerView' }),
            KestroShortPlayer: () => push('ShortVideoPreview', { videoUrl: addressOf('media/micro.mp4') }),
          }}
        />
      </Example>
      <Example title="PureSwitch">
        <PureSwitch accessibilityLabel="設置為默認地址" value={isOn} onValueChange={setOn} />
      </Example>
      <Example title="KestroSlider" answer={value}>
        <View style={styles.dark}>
          <KestroSlider value={value} maximumValue={100} thumbTintColor="#fff" onTouchSliderEnd={setValue} />
        </View>
      </Example>
      <Example title="ProgressBar" answer={reached}>
        <View style={styles.dark}>
          <ProgressBar
            accessibilityLabel="下載進度"
            progress={progress}
            backgroundColor="#fff"
            onCompletion={() => setReached(progress)}
          />
          <ProgressBar indeterminate accessibilityLabel="正在連接" backgroundColor="#fff" />
        </View>
        <Tries tries={{ 'progress 0': () => setProgress(0), 'progress 100': () => setProgress(100) }} />
      </Example>
    </>
  );
}

const styles = scaleStyle({
  dark: { gap: 24, marginBottom: 20, padding: 24, borderRadius: 12, backgroundColor: '$BlackS' },
});
