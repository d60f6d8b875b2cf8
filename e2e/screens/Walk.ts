import type { Page } from '@playwright/test';
import { type App, expect } from '../helpers/app';

const QUICKLY = { intervals: [20, 50, 100, 250], timeout: 15_000 };
const DIALOG_LEAVES = 3000;

/** Runs in the page: what is wrong with that which a person sees now. */
function findFlaw() {
  const inSight = [...document.querySelectorAll('#root *')].filter((element) => {
    const { top, right, bottom, left } = element.getBoundingClientRect();
    const isInWindow = right > 0 && bottom > 0 && left < innerWidth && top < innerHeight;
    return isInWindow && element.checkVisibility({ opacityProperty: true }) && !element.closest('[aria-hidden=true]');
  });
  const texts = inSight.filter((element) => !element.childElementCount).map((element) => element.textContent);
  if (texts.includes('頁面加載失敗')) return 'it has crashed';
  if (texts.includes('KestroKestrovia')) return 'it is still loading';
  if (inSight.some((element) => element.matches('[role=progressbar]:not([aria-valuenow])'))) return 'an indicator runs';
  if (!texts.some(Boolean) && !inSight.some((element) => element.matches('img, video, iframe'))) return 'it is blank';
}

/** One page on its way through many screens. */
export class Walk {
  constructor(
    private app: App,
    private page: Page,
  ) {}

  /** The screen in front gets its answers, also to what it asks a moment later, and then shows something. */
  async expectAtRest() {
    const flaw = async () => (await this.page.evaluate(findFlaw)) ?? this.app.awaited();
    await expect.poll(flaw, QUICKLY).toBeUndefined();
    await this.page.clock.fastForward(1000);
    await expect.poll(flaw, QUICKLY).toBeUndefined();
  }

  /** The back key leads to the tabs. A dialog on the way is answered with each of its buttons in turn. */
  async expectWayBack() {
    const buttons = this.page.getByRole('dialog').or(this.page.getByRole('alertdialog')).getByRole('button');
    let answers = 0;
    const stepBack = async () => {
      if (await this.isAtTabs()) return true;
      await this.app.pressBack();
      if (await this.isAtTabs()) return true;
      await buttons.evaluateAll((all: HTMLElement[], turn) => all.at(-1 - (turn % all.length))?.click(), answers++);
      // An answer counts once its dialog has slid away; the back key would ask anew before that.
      await buttons
        .first()
        .waitFor({ state: 'detached', timeout: DIALOG_LEAVES })
        .catch(() => 'it stays');
      return false;
    };
    await expect.poll(stepBack, { ...QUICKLY, message: 'back leads to the tabs' }).toBe(true);
  }

  private isAtTabs = () => this.page.evaluate(() => globalThis.workbench.depth() === 1);
}
