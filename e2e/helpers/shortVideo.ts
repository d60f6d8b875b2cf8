import type { Page } from '@playwright/test';
import { expect } from './app';
import { drag, named } from './touch';

/** The visible page of a vertical pager. */
export const currentPage = (page: Page) => page.locator('[data-testid=current-page]:not([aria-hidden=true] *)').last();

export const pressOnPage = (page: Page, name: string | RegExp) =>
  currentPage(page)
    .getByRole('button', { name: typeof name === 'string' ? named(name) : name })
    .click();

export const swipeUp = (page: Page) => drag(page, [160, 560], [160, 260]);
export const swipeDown = (page: Page) => drag(page, [160, 260], [160, 560]);

/** Selects a tab, and waits until its page has become the current one. */
export async function selectKind(page: Page, name: string) {
  const tab = page.getByRole('tab', { name, exact: true });
  await tab.click();
  await expect(tab).toHaveAttribute('aria-selected', 'true');
}

/** Opens the short video tab, and optionally one of its own tabs. */
export async function openFeed(page: Page, kind?: string) {
  await page.getByText('短視頻', { exact: true }).click();
  if (kind) await selectKind(page, kind);
}

export async function expectPlaying(page: Page, ID: number) {
  const playing = () =>
    page
      .locator('video:not([aria-hidden=true] *)')
      .evaluateAll((all: HTMLVideoElement[]) => all.find(({ paused }) => !paused)?.currentSrc);
  await expect.poll(playing).toMatch(new RegExp(`v=${ID}$`));
}

/** Seeks the playing video to shortly before its end. */
export async function windToEnd(page: Page) {
  const wind = () =>
    page.locator('video').evaluateAll((all: HTMLVideoElement[]) => {
      const video = all.find(({ paused, duration }) => !paused && duration > 0);
      if (video) Object.assign(video, { currentTime: video.duration - 0.2, playbackRate: 1 });
      return !!video;
    });
  await expect.poll(wind).toBe(true);
}

/** Slows down the videos that start from now on, so that none ends before `windToEnd` is called. */
export const slowVideos = (page: Page) =>
  page.evaluate(() =>
    document.addEventListener(
      'playing',
      ({ target }) => {
        const video = target as HTMLVideoElement;
        // `windToEnd` may trigger this event, too, and must not be slowed down.
        video.playbackRate = video.duration - video.currentTime < 1 ? 1 : 0.07;
      },
      true,
    ),
  );
