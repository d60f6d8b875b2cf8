import { scrollThrough } from './shared/scrolling.mjs';

const FILES = 2000;

/** Scrolls through a folder of 2,000 files. */
export default async function measureCloudDrive({ openSignedIn, sandbox }) {
  const [user] = sandbox.world.users;
  const samples = user.files.filter(({ FileType }) => FileType !== 'folder');
  user.files = Array.from({ length: FILES }, (_, index) => ({
    ...samples[index % samples.length],
    ID: index + 1,
    ParentID: 0,
    Name: `照片 ${index + 1}`,
  }));
  const phone = await openSignedIn();
  await phone.page.evaluate(() => globalThis.workbench.push('Cloud', { routeName: 'CloudFiles' }));
  const rows = phone.page.getByText(/^照片 \d+/);
  await rows.first().waitFor();
  await phone.slowDown();
  const lines = await scrollThrough(phone);
  return [...lines, `${await rows.count()} of ${FILES} files in the page`];
}
