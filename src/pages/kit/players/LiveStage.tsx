import { useRef, useState } from 'react';
import { Text } from 'react-native';
import { TXViewSuper, type TXViewSuperHandle } from '#/features/player';
import { getReactRatio } from '#/utils/app/screen';
import { Tries } from '../components/Example';
import { media, type StageProps } from './media';

export function LiveStage({ tell }: StageProps) {
  const player = useRef<TXViewSuperHandle>(null);
  const [path, setPath] = useState('stream/ferry/index.m3u8');
  const [isFull, setFull] = useState(false);
  const [state, setState] = useState('');
  return (
    <>
      <TXViewSuper
        ref={player}
        source={media(path)}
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
            'set source': () => player.current?.setNativeProps({ source: media('media/film.mp4') }),
            requestPlayMode: () => player.current?.requestPlayMode('fullScreen'),
          }}
        />
      )}
      {!isFull && <Text>{`state: ${state}`}</Text>}
    </>
  );
}
