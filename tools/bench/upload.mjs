import { randomBytes } from 'node:crypto';
import { mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { lengthenFeed } from './shared/longFeed.mjs';
import { scrollSteadily } from './shared/scrolling.mjs';

const SIZE = 200e6;
const NAME = 'film.bin';
/** Number of parts to upload between two scrolls: uploads pause while the user scrolls. */
const PARTS_BETWEEN = 10;

/** Picks a file through the app's own file dialog. */
async function upload({ page }, path) {
  await page.evaluate(() => globalThis.workbench.push('Cloud'));
  await page.getByRole('tab', { name: '上傳', exact: true }).click();
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: '上傳文檔' }).click();
  await (await chooser).setFiles(path);
  await page.getByText(NAME).waitFor();
}

/** Waits until the feed is visible and has rows. */
const untilFeedShows = (page) =>
  page.waitForFunction(() =>
    document
      .elementsFromPoint(innerWidth / 2, innerHeight / 2)
      .some(
        (element) =>
          getComputedStyle(element).overflowY === 'auto' && element.querySelector('[data-testid=list-spacer]'),
      ),
  );

/** Scrolls through the feed, first without an upload and then several times while 200 MB go to the cloud drive. */
export default async function* measureUpload({ sandbox, openSignedIn }) {
  lengthenFeed(sandbox);
  const isStored = () => sandbox.world.users[0].files.some(({ Name }) => Name === NAME);
  const countParts = () => sandbox.requests('POST /ipfs').length;

  const phone = await openSignedIn();
  const { page, session } = phone;
  // When this is loaded, the reload of the feed after the sign-in has begun.
  await page.waitForFunction(() => globalThis.workbench.state().omuReducer.cloudInfo);
  await untilFeedShows(page);
  await phone.slowDown();
  yield `Without an upload, ${await scrollSteadily(phone, 5)}`;

  const folder = await mkdtemp(join(tmpdir(), 'upload-'));
  await writeFile(join(folder, NAME), randomBytes(SIZE));
  await upload(phone, join(folder, NAME));
  await page.evaluate(() => globalThis.workbench.navigate('HomeNews'));
  await untilFeedShows(page);

  const before = await phone.memory();
  const begin = Date.now();
  let most = 0;
  let kept = 0;
  while (!isStored()) {
    yield `With ${countParts()} parts stored, ${await scrollSteadily(phone, 5)}`;
    const next = countParts() + PARTS_BETWEEN;
    while (!isStored() && countParts() < next) {
      await pause(500);
      most = Math.max(most, (await session.send('Runtime.getHeapUsage')).usedSize);
    }
    kept = Math.max(kept, await phone.memory());
  }
  await rm(folder, { recursive: true });
  const growth = (bytes) => `${((bytes - before) / 1e6).toFixed(1)} MB`;
  yield `${SIZE / 1e6} MB in ${countParts()} parts within ${((Date.now() - begin) / 1000).toFixed(0)} s, scrolls included`;
  yield `memory at most ${growth(most)} larger, ${growth(kept)} after a collection`;
}
