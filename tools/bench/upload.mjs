import { mkdtemp, rm, writeFile } from 'node:fs/promises';
import { randomBytes } from 'node:crypto';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { lengthenFeed } from './shared/longFeed.mjs';
import { scrollSteadily } from './shared/scrolling.mjs';

const SIZE = 200e6;
const NAME = 'film.bin';

/** Picks a file as people do. */
async function upload({ page }, path) {
  await page.evaluate(() => globalThis.workbench.push('Cloud'));
  await page.getByRole('tab', { name: '上傳', exact: true }).click();
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: '上傳文檔' }).click();
  await (await chooser).setFiles(path);
  await page.getByText(NAME).waitFor();
}

/** The feed is in front with its rows. */
const untilFeedShows = (page) =>
  page.waitForFunction(() =>
    document
      .elementsFromPoint(innerWidth / 2, innerHeight / 2)
      .some(
        (element) => getComputedStyle(element).overflowY === 'auto' && element.querySelector('[data-testid=list-room]'),
      ),
  );

/** Scrolls through the feed, first by itself, then while 200 MB go up into the cloud drive. */
export default async function measureUpload({ sandbox, openSignedIn }) {
  const folder = await mkdtemp(join(tmpdir(), 'upload-'));
  const path = join(folder, NAME);
  await writeFile(path, randomBytes(SIZE));
  lengthenFeed(sandbox);
  const isStored = () => sandbox.world.users[0].files.some(({ Name }) => Name === NAME);
  const partsOf = () => sandbox.requests('POST /ipfs');

  const phone = await openSignedIn();
  const { page, session } = phone;
  // By then the sign-in has loaded the feed anew.
  await page.waitForFunction(() => globalThis.workbench.state().omuReducer.cloudInfo);
  await untilFeedShows(page);
  await phone.slowDown();
  const lines = [`Without an upload, ${await scrollSteadily(phone, 5)}`];

  await session.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  await upload(phone, path);
  await page.evaluate(() => globalThis.workbench.navigate('HomeNews'));
  await untilFeedShows(page);
  const before = await phone.memory();
  await phone.slowDown();
  const begin = Date.now();
  let [most, kept] = [0, 0];
  while (!isStored()) {
    lines.push(`With ${partsOf().length} parts stored, ${await scrollSteadily(phone, 5)}`);
    most = Math.max(most, (await session.send('Runtime.getHeapUsage')).usedSize);
    kept = Math.max(kept, await phone.memory());
  }
  await rm(folder, { recursive: true });
  const inMegabytes = (bytes) => `${((bytes - before) / 1e6).toFixed(1)} MB`;
  return [
    ...lines,
    `${SIZE / 1e6} MB in ${partsOf().length} parts within ${((Date.now() - begin) / 1000).toFixed(0)} s`,
    `memory at most ${inMegabytes(most)} larger, ${inMegabytes(kept)} after a collection`,
  ];
}
