import { useRef, useState } from 'react';
import { TencentVodPlayerView, type VodViewHandle } from '#/features/player';
import { getReactRatio } from '#/utils/app/screen';
import { Tries } from '../components/Example';
import { addressOf, type StageProps } from './media';

/** The player without controls. Its film has three bitrates: 0 is the lowest, 2 the highest. */
export function ViewStage({ tell }: StageProps) {
  const view = useRef<VodViewHandle>(null);
  const [settings, setSettings] = useState({ mirror: false, rotation: 0, mute: false, bitrateIndex: 0 });
  const set = (changed: Partial<typeof settings>) => () => setSettings({ ...settings, ...changed });
  return (
    <>
      <TencentVodPlayerView
        {...settings}
        ref={view}
        source={{ url: addressOf('media/film/index.m3u8'), startTime: 30, autoPlay: false }}
        maxBufferSize={1}
        maxPreloadSize={1}
        style={{ height: getReactRatio(), backgroundColor: '#000' }}
        onVodPlayPrepared={() => tell('prepared')}
      />
      <Tries
        tries={{
          resume: () => view.current?.resume(),
          reload: () => view.current?.reload(),
          restart: () => view.current?.restart(),
          destroy: () => view.current?.destroy(),
          createVideoWidget: () => view.current?.createVideoWidget(),
          mirror: set({ mirror: !settings.mirror }),
          rotation: set({ rotation: settings.rotation + 90 }),
          mute: set({ mute: !settings.mute }),
          bitrateIndex: set({ bitrateIndex: settings.bitrateIndex === 0 ? 2 : 0 }),
        }}
      />
    </>
  );
}
