import type { Browser, JSHandle, Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { App, emptyFirstTab, expect, startServices } from '../helpers/app';
import { applyCondition, type ConditionName } from './conditions';
import type { Screen } from './families';
import { findBarriers, findFlaw, findLeftover, finishMoves, keepState } from './inPage';

const AXE = require.resolve('axe-core/axe.min.js');
const QUICKLY = { intervals: [20, 50, 100, 250], timeout: 15_000 };

// Durations in milliseconds.
const DIALOG_CLOSING_TIME = 3000;
/** Some buttons of a new dialog ignore presses at first, for less than this time. */
const EARLY_PRESS_TIME = 1000;
const REQUEST_TIMEOUT = 16_000;
const TOAST_TIME = 5000;

/** Opens screens and tabs in the same page, and restores the app's state after each screen. */
export class Walk {
  private app: App;
  private restoreState!: JSHandle<() => void>;
  private screen = 'home';
  private uncaught: Error[] = [];
  private logged: string[] = [];

  private constructor(
    private page: Page,
    private sandbox: Sandbox,
    private condition: ConditionName,
  ) {
    this.app = new App(page, sandbox);
    page.on('pageerror', (fault) => this.uncaught.push(fault));
    // React logs errors that make a screen crash.
    page.on('console', (message) => /^\w*Error\b/.test(message.text()) && this.logged.push(message.text()));
  }

  static async begin(browser: Browser, condition: ConditionName) {
    const walk = new Walk(await browser.newPage(), await startServices(), condition);
    emptyFirstTab(walk.sandbox);
    await walk.app.start();
    await walk.page.clock.install();
    await walk.app.signIn();
    await walk.expectAtRest();
    walk.restoreState = await walk.page.evaluateHandle(keepState);
    return walk;
  }

  async end() {
    await this.page.close();
    await this.sandbox.close();
  }

  renewServices() {
    this.sandbox.reset();
    applyCondition(this.sandbox, this.condition);
  }

  startAgain = () => this.app.start();

  visit = ({ name, params }: Screen) =>
    this.withoutFaults(name, async () => {
      // Reads the name at once: a screen with tabs soon has that of the selected tab.
      expect(await this.page.evaluate(`workbench.push('${name}', ${params}); workbench.route().name`)).toBe(name);
      await this.expectAtRest();
      await this.expectNoBarriers();
      await this.expectWayBack();
      await this.expectNothingLeft();
      await this.restoreState.evaluate((restore) => restore());
    });

  visitTab = (name: string) =>
    this.withoutFaults(name, async () => {
      // The last match is the tab in the bottom bar. `dispatchEvent` works even if a dialog covers it.
      await this.page.getByRole('tab', { name, includeHidden: true }).last().dispatchEvent('click');
      await this.expectAtRest();
      await this.expectNoBarriers();
    });

  /** Checked once for each screen, while the services answer. */
  private async expectNoBarriers() {
    if (this.condition !== 'answer') return;
    if (await this.page.evaluate(() => !('axe' in globalThis))) await this.page.addScriptTag({ path: AXE });
    expect.soft(await this.page.evaluate(findBarriers), `what keeps people out of ${this.screen}`).toEqual([]);
  }

  private async withoutFaults(screen: string, steps: () => Promise<void>) {
    this.screen = screen;
    try {
      await steps();
    } catch (failure) {
      expect.soft(this.logged, `errors that ${screen} logged`).toEqual([]);
      throw failure;
    } finally {
      expect.soft(this.uncaught, `errors of ${screen} that nothing caught`).toEqual([]);
      this.uncaught = [];
      this.logged = [];
    }
  }

  /** Waits until the screen has no pending requests and shows content, and still does so a second later. */
  private async expectAtRest() {
    // A request may begin while the page is being examined.
    const flaw = async () =>
      (await this.awaitedOrTimedOut()) ?? (await this.page.evaluate(findFlaw)) ?? this.app.awaited();
    await this.poll(flaw, 'comes to rest').toBeUndefined();
    await this.page.clock.fastForward(1000);
    await this.poll(flaw, 'comes to rest').toBeUndefined();
  }

  /** The address of a pending request. If no response will come, moves the clock forward instead of waiting. */
  private async awaitedOrTimedOut() {
    const address = this.app.awaited();
    if (address && this.condition === 'stay silent') await this.page.clock.fastForward(REQUEST_TIMEOUT);
    return address;
  }

  /** Presses the back key until the home tabs are visible, and buttons of the dialogs on the way. */
  private async expectWayBack() {
    let round = 0;
    const stepBack = async () => {
      if (await this.isAtTabs()) return true;
      await this.app.pressBack();
      if (await this.isAtTabs()) return true;
      await this.tryDialogButton(round);
      round += 1;
      return false;
    };
    await this.poll(stepBack, 'leads back to the tabs').toBe(true);
  }

  /** Presses a button of the open dialog, another one in each round, and gives the dialog time to close. */
  private async tryDialogButton(round: number) {
    const buttons = this.page.getByRole('dialog').or(this.page.getByRole('alertdialog')).getByRole('button');
    await this.page.clock.fastForward(EARLY_PRESS_TIME);
    await buttons.evaluateAll((all: HTMLElement[], turn) => all.reverse()[turn % all.length]?.click(), round);
    const buttonsLeft = () => this.page.evaluate(finishMoves).then(() => buttons.count());
    await expect
      .poll(buttonsLeft, { ...QUICKLY, timeout: DIALOG_CLOSING_TIME })
      .toBe(0)
      // The dialog has stayed, so the next round tries another button.
      .catch(() => {});
  }

  /** Checks that nothing of the screen remains, such as a toast, which would disturb the next one. */
  private async expectNothingLeft() {
    const leftover = async () => {
      await this.page.clock.fastForward(TOAST_TIME);
      await this.page.evaluate(finishMoves);
      return (await this.page.evaluate(findLeftover)) ?? (await this.awaitedOrTimedOut());
    };
    await this.poll(leftover, 'leaves nothing behind').toBeUndefined();
  }

  private poll = <Value>(look: () => Promise<Value>, claim: string) =>
    expect.poll(look, { ...QUICKLY, message: `${this.screen} ${claim}` });

  private isAtTabs = async () => (await this.app.depth()) === 1;
}
