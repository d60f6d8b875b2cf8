import { useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ShortVideoPlayer, TXViewSuper, type TXViewSuperHandle } from '#/features/player';
import { useParams } from '#/navigation';
import { useIsFull } from '#/store/selectors';
import { scaleStyle } from '#/theme';
import { getReactRatio } from '#/utils/app/screen';
import { Tries } from '../components/Example';
import { addressOf, type StageProps } from './media';
import { ViewStage } from './ViewStage';
import { VodStage } from './VodStage';

const clips = ['wide', 'micro', 'micro-2'];

/** Short videos as in a feed: one plays, the next is preloaded, and the others release their decoder. */
function ShortStage({ tell }: StageProps) {
  const [current, setCurrent] = useState(0);
  const next = (current + 1) % clips.length;
  const isFull = useIsFull();
  return (
    <>
      <View style={[styles.box, isFull && styles.full]}>
        {clips.map((name, index) => (
          <ShortVideoPlayer
            key={name}
            uri={addressOf(`media/${name}.mp4`)}
            play={index === current}
            activatePlayer={index === current || index === next}
            boxStyle={index !== current && styles.away}
            showFullSwitchButton={name === 'wide'}
            title="森林的月夜"
            useName="阿哲去旅行"
            onClickPlay={(isPlaying) => tell(`play ${isPlaying}`)}
            onDoubleClick={() => tell('like')}
            onFullScreenSwitchChange={(full) => tell(`full ${full}`)}
            onFollow={() => tell('follow')}
          />
        ))}
      </View>
      {!isFull && <Tries tries={{ next: () => setCurrent(next) }} />}
    </>
  );
}

function LiveStage({ tell }: StageProps) {
  const player = useRef<TXViewSuperHandle>(null);
  const [path, setPath] = useState('stream/ferry/index.m3u8');
  const [isFull, setFull] = useState(false);
  const [state, setState] = useState('');
  return (
    <>
      <TXViewSuper
        ref={player}
        source={addressOf(path)}
        style={{ height: getReactRatio() }}
        onTXViewSuperPlayStart={() => tell('start')}
        onTXViewSuperPlayStateLoading={() => setState('Loading')}
        onTXViewSuperPlayStatePlaying={() => setState('Playing')}
        onTXViewSuperPlayStatePause={() => setState('Pause')}
        onTXViewSuperPlayStateEnd={() => tell('end')}
        onTXViewSuperClickSmallReturnBtn={() => tell('back')}
        onTXViewSuperStartFullScreenPlay={() => setFull(true)}
        onTXViewSuperStopFullScreenPlay={() => setFull(false)}
      />
      {!isFull && (
        <Tries
          tries={{
            stopSuper: () => player.current?.stopSuper(),
            startSuper: () => player.current?.startSuper(),
            replay: () => setPath('media/wide.mp4'),
            'set pause': () => player.current?.setNativeProps({ pause: state !== 'Pause' }),
            'set source': () => player.current?.setNativeProps({ source: addressOf('media/film.mp4') }),
            requestPlayMode: () => player.current?.requestPlayMode('fullScreen'),
          }}
        />
      )}
      {!isFull && <Text>{`state: ${state}`}</Text>}
    </>
  );
}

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
  // Behind the player, which covers it in full screen.
  log: { position: 'absolute', zIndex: -1, bottom: 20, marginHorizontal: 20, fontSize: 24, color: '$BlackL' },
  box: { height: '80%', backgroundColor: '#000' },
  full: { height: '100%' },
  away: { display: 'none' },
});
