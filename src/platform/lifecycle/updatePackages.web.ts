// Browsers always run the code of the page; only the choice of a package is simulated.
import { sandboxAddress } from '../connections/sandboxAddress';
import { device } from '../device/device';
import { downloadFile, measureFile, readBlob, writeText } from '../files/files.web';
import { killApp } from './killApp';
import type { UpdateInfo } from './updatePackages';

/** Downloaded for its progress, and never read. */
const PACKAGE_FILE = 'file:///updates/package';
const RUNNING_FILE = 'file:///updates/running.json';

let downloaded: UpdateInfo | undefined;

export async function getRunning(): Promise<UpdateInfo | undefined> {
  if (!(await measureFile(RUNNING_FILE))) return undefined;
  const file = await readBlob(RUNNING_FILE);
  return JSON.parse(await file.text());
}

export async function check(): Promise<UpdateInfo> {
  const query = new URLSearchParams({ version: device.appVersion, running: (await getRunning())?.name ?? '' });
  const answer = await fetch(`${sandboxAddress}/hot-update/check?${query}`);
  if (!answer.ok) throw new Error(`HTTP ${answer.status}`);
  return answer.json();
}

export async function download(update: UpdateInfo, onProgress: (received: number, total: number) => void) {
  await downloadFile(`${sandboxAddress}/hot-update/package/${update.name}`, PACKAGE_FILE, onProgress);
  downloaded = update;
}

export const switchLater = () => writeText(RUNNING_FILE, JSON.stringify(downloaded));

export async function switchNow() {
  await switchLater();
  await killApp.restart();
}
