// `expo-video` without pictures, with the defaults of both systems. Jest takes it in place of the package.
import { useState } from 'react';

type Listener = (event: object) => void;

class VideoPlayer {
  status = 'idle';
  playing = false;
  duration = 60;
  isLive = false;
  playbackRate = 1;
  /** Android's default; iPhones keep the pitch. */
  preservesPitch = false;
  /** iPhones' default, with which a muted video ends the music of other apps, too. */
  audioMixingMode = 'doNotMix';
  /** A seek takes its time: until `arrive`, the player gives the position that it comes from. */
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
  /** For tests: what the system tells. */
  tell(name: string, event: object = {}) {
    this.listeners.get(name)?.forEach((listener) => listener(event));
  }
  follow(status: string) {
    const event = { status, oldStatus: this.status };
    this.status = status;
    this.tell('statusChange', event);
  }
}

/** Whoever asked last got the first of them. */
export const players: VideoPlayer[] = [];
/** For tests: what a new player is like when the app first sees it. */
export const fresh: Partial<VideoPlayer> = {};

export function useVideoPlayer(_source: object, setup: (player: VideoPlayer) => void) {
  const [player] = useState(() => {
    const created = Object.assign(new VideoPlayer(), fresh);
    players.unshift(created);
    setup(created);
    return created;
  });
  return player;
}

export const VideoView = 'VideoView';
