import { useRef } from 'react';
import { TencentVodPlayerView, type VodViewHandle } from '#/features/player';
import { getReactRatio } from '#/utils/app/screen';
import { Tries } from '../components/Example';
import { media, type StageProps } from './media';

/** The player without controls. It starts paused. */
export function ViewStage({ tell }: StageProps) {
  const view = useRef<VodViewHandle>(null);
  return (
    <>
      <TencentVodPlayerView
        ref={view}
        source={{ url: media('media/film/480p.m3u8'), startTime: 30 }}
        paused
        maxBufferSize={1}
        maxPreloadSize={1}
        style={{ height: getReactRatio(), backgroundColor: '#000' }}
        onVodPlayPrepared={() => tell('prepared')}
      />
      <Tries
        tries={{
          resume: () => view.current?.resume(),
          destroy: () => view.current?.destroy(),
          'to start': () => view.current?.seek(0),
        }}
      />
    </>
  );
}
