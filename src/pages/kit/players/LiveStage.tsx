import { useRef, useState } from 'react';
import { TXViewSuper, type TXViewSuperHandle } from '#/features/player';
import { getReactRatio } from '#/utils/screen';
import { Tries } from '../components/Example';
import { media, type StageProps } from './media';

export function LiveStage({ tell }: StageProps) {
  const player = useRef<TXViewSuperHandle>(null);
  const [path, setPath] = useState('stream/landscape/index.m3u8');
  const [isFull, setFull] = useState(false);
  return (
    <>
      <TXViewSuper
        ref={player}
        source={media(path)}
        style={{ height: getReactRatio() }}
        onTXViewSuperPlayStart={() => tell('start')}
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
          }}
        />
      )}
    </>
  );
}
