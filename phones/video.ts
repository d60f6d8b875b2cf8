// A fake of `expo-video` without pictures, whose defaults are those that do harm. Jest replaces the package with it.
import { useState } from 'react';

type Listener = (event: object) => void;

class VideoPlayer {
  status = 'idle';
  playing = false;
  duration = 60;
  isLive = false;
  playbackRate = 1;
  /** Android's default; on iOS it is `true`. */
  preservesPitch = false;
  /** The default on iOS, with which even a muted video stops the music of other apps. */
  audioMixingMode = 'doNotMix';
  /** Seeking is asynchronous: until `arrive` is called, the player reports its old position. */
  target = 0;
  private position = 0;
  private listeners = new Map<string, Set<Listener>>();

  get currentTime() {
    return this.position;
  }
  set currentTime(seconds) {
    this.target = seconds;
  }
  arrive(seconds = this.target) {
    this.position = this.target = seconds;
  }
  get pitch() {
    return this.preservesPitch ? 1 : this.playbackRate;
  }
  play() {
    this.playing = true;
  }
  pause() {
    this.playing = false;
  }
  replay() {
    this.target = 0;
    this.play();
  }
  addListener(name: string, listener: Listener) {
    const all = this.listeners.get(name) ?? new Set();
    this.listeners.set(name, all.add(listener));
    return { remove: () => void all.delete(listener) };
  }
  /** Lets a test send an event of the player. */
  tell(name: string, event: object = {}) {
    this.listeners.get(name)?.forEach((listener) => listener(event));
  }
  changeStatus(status: string) {
    const event = { status, oldStatus: this.status };
    this.status = status;
    this.tell('statusChange', event);
  }
}

/** All players, the newest first. */
export const players: VideoPlayer[] = [];
/** Initial properties of new players, to be set by tests. */
export const initial: Partial<VideoPlayer> = {};

export function useVideoPlayer(_source: object, setup: (player: VideoPlayer) => void) {
  const [player] = useState(() => {
    const created = Object.assign(new VideoPlayer(), initial);
    players.unshift(created);
    setup(created);
    return created;
  });
  return player;
}

export const VideoView = 'VideoView';
