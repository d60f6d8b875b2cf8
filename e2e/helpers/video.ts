import type { Page } from '@playwright/test';
import { expect } from './app';

export const videos = (page: Page) =>
  page.locator('video').evaluateAll((all: HTMLVideoElement[]) =>
    all.map((video) => ({
      address: video.currentSrc,
      time: video.currentTime,
      isPlaying: !video.paused,
      isPrepared: video.readyState >= video.HAVE_CURRENT_DATA,
      lines: video.videoHeight,
      rate: video.playbackRate,
      volume: video.volume,
      isMuted: video.muted,
    })),
  );

export const playingVideo = async (page: Page) => (await videos(page)).find(({ isPlaying }) => isPlaying);

export const playingTime = async (page: Page) => (await playingVideo(page))?.time;

export async function expectMoving(page: Page) {
  let last: number | undefined;
  const hasAdvanced = async () => {
    const before = last;
    last = await playingTime(page);
    return before !== undefined && last !== undefined && last > before;
  };
  await expect.poll(hasAdvanced).toBe(true);
}

export const expectStill = (page: Page) => expect.poll(() => playingVideo(page)).toBeUndefined();

/** Returns a function that counts the held wake locks, of those requested from now on. */
export async function countWakeLocks(page: Page) {
  const held = await page.evaluateHandle(() => {
    const locks = new Set<object>();
    async function request() {
      const lock = { release: async () => void locks.delete(lock) };
      locks.add(lock);
      return lock;
    }
    Object.defineProperty(navigator, 'wakeLock', { value: { request } });
    return locks;
  });
  return () => held.evaluate(({ size }) => size);
}

/** Keeps the player's controls from hiding after five seconds, which is too short on a slow machine. */
export const keepBars = (page: Page) =>
  page.evaluate(() => {
    const { setTimeout } = window;
    function setOtherTimeout(run: TimerHandler, delay = 0, ...rest: unknown[]) {
      const hidesControls = delay > 5000 && delay < 6000;
      return hidesControls ? 0 : setTimeout(run, delay, ...rest);
    }
    Object.assign(window, { setTimeout: setOtherTimeout });
  });
