import { type ComponentProps, useRef, useState } from 'react';
import { TencentVodPlayerView, type VodViewHandle } from '#/features/player';
import { getReactRatio } from '#/utils/app/screen';
import { Tries } from '../components/Example';
import { media, type StageProps } from './media';

type Settings = Partial<ComponentProps<typeof TencentVodPlayerView>>;

/** The player without controls, with a film in three bitrates. It does not start automatically. */
export function ViewStage({ tell }: StageProps) {
  const view = useRef<VodViewHandle>(null);
  const [settings, setSettings] = useState<Settings>({ bitrateIndex: 0, maxBufferSize: 1, maxPreloadSize: 1 });
  const set = (changed: Settings) => () => setSettings({ ...settings, ...changed });
  return (
    <>
      <TencentVodPlayerView
        {...settings}
        ref={view}
        source={{ url: media('media/film/index.m3u8'), startTime: 30, autoPlay: false }}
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
          rotation: set({ rotation: (settings.rotation ?? 0) + 90 }),
          mute: set({ mute: !settings.mute }),
          bitrateIndex: set({ bitrateIndex: settings.bitrateIndex === 0 ? 2 : 0 }),
        }}
      />
    </>
  );
}
