import type { ComponentProps } from 'react';
import { KestroSlider } from '#/components';
import { moderateScale } from '#/theme';
import { maximumTrackTintColor } from '../constants';

/** Props for seeking in a control bar; times are in seconds. */
export interface Seeking {
  /** The position under the finger during a drag, otherwise that of the video. */
  currentTime: number;
  duration: number;
  onSlide: (seconds: number) => void;
  onSeek: (seconds: number) => void;
}

type PlaybackSliderProps = Seeking &
  Required<Pick<ComponentProps<typeof KestroSlider>, 'trackHeight' | 'thumbSize' | 'style'>>;

/** A slider in a control bar. Unlike `KestroSlider`, it scales its sizes itself. */
export const PlaybackSlider = ({ trackHeight, thumbSize, style, ...seeking }: PlaybackSliderProps) => (
  <KestroSlider
    value={seeking.currentTime}
    maximumValue={seeking.duration}
    trackHeight={moderateScale(trackHeight)}
    thumbSize={moderateScale(thumbSize)}
    thumbTintColor="#fff"
    maximumTrackTintColor={maximumTrackTintColor}
    style={style}
    onTouchSliderStart={seeking.onSlide}
    onTouchSliderMove={seeking.onSlide}
    onTouchSliderEnd={seeking.onSeek}
  />
);
