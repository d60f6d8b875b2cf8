import type { Browser, JSHandle, Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { App, emptyFirstTab, expect, startServices } from '../helpers/app';
import { type ConditionName, makeServices } from './conditions';
import type { Screen } from './families';
import { findFlaw, findLeftover, finishMoves, keepState } from './inPage';

const QUICKLY = { intervals: [20, 50, 100, 250], timeout: 15_000 };
const DIALOG_LEAVES = 3000;
/** Before that, a dialog's button may take no press. */
const FIRST_MOMENTS = 1000;
/** By then the app has given up on its requests. */
const SILENCE = 16_000;
/** Every message has gone by then. */
const MESSAGES_PASS = 5000;

/** One page on its way through many screens. Each finds the app as it was just after the sign-in. */
export class Walk {
  private app: App;
  private restoreState?: JSHandle<() => void>;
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
    // React reports here what made a screen crash.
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

  /** The services begin anew with their sample data. */
  renewServices() {
    this.sandbox.reset();
    makeServices(this.sandbox, this.condition);
  }

  /** The start, too, meets the services in their condition. */
  startAgain = () => this.app.start();

  visit = ({ name, params }: Screen) =>
    this.withoutFaults(name, async () => {
      expect(await this.page.evaluate(`workbench.push('${name}', ${params}), workbench.route().name`)).toBe(name);
      await this.expectAtRest();
      await this.expectWayBack();
      await this.expectNothingLeft();
      await this.restoreState?.evaluate((restore) => restore());
    });

  visitTab = (name: string) =>
    this.withoutFaults(name, async () => {
      // The bar's tab stands last; a dialog may lie over it.
      await this.page.getByRole('tab', { name, includeHidden: true }).last().dispatchEvent('click');
      await this.expectAtRest();
    });

  private async withoutFaults(screen: string, steps: () => Promise<void>) {
    this.screen = screen;
    try {
      await steps();
    } catch (failure) {
      expect.soft(this.logged, `errors that ${screen} logged`).toEqual([]);
      throw failure;
    } finally {
      this.logged = [];
      expect.soft(this.uncaught.splice(0), `errors of ${screen} that nothing caught`).toEqual([]);
    }
  }

  /** The screen in front gets its answers, also to what it asks a moment later, and then shows something. */
  private async expectAtRest() {
    const flaw = async () => (await this.awaited()) ?? (await this.page.evaluate(findFlaw)) ?? this.app.awaited();
    await this.poll(flaw, 'comes to rest').toBeUndefined();
    await this.page.clock.fastForward(1000);
    await this.poll(flaw, 'comes to rest').toBeUndefined();
  }

  /** The address of a request that still waits for its answer. Where none will come, the time passes at once. */
  private async awaited() {
    const address = this.app.awaited();
    if (address && this.condition === 'stay silent') await this.page.clock.fastForward(SILENCE);
    return address;
  }

  /** The back key leads to the tabs. A dialog on the way is answered with each of its buttons in turn. */
  private async expectWayBack() {
    const buttons = this.page.getByRole('dialog').or(this.page.getByRole('alertdialog')).getByRole('button');
    let answers = 0;
    const stepBack = async () => {
      if (await this.isAtTabs()) return true;
      await this.app.pressBack();
      if (await this.isAtTabs()) return true;
      await this.page.clock.fastForward(FIRST_MOMENTS);
      await buttons.evaluateAll((all: HTMLElement[], turn) => all.at(-1 - (turn % all.length))?.click(), answers++);
      // An answer counts once its dialog has slid away; the back key would ask anew before that.
      const buttonsLeft = () => this.page.evaluate(finishMoves).then(() => buttons.count());
      await expect
        .poll(buttonsLeft, { ...QUICKLY, timeout: DIALOG_LEAVES })
        .toBe(0)
        .catch(() => 'it stays');
      return false;
    };
    await this.poll(stepBack, 'leads back to the tabs').toBe(true);
  }

  /** What a screen leaves behind, a late answer or a message, must not meet the next one. */
  private async expectNothingLeft() {
    const leftover = async () => {
      await this.page.clock.fastForward(MESSAGES_PASS);
      await this.page.evaluate(finishMoves);
      return (await this.page.evaluate(findLeftover)) ?? (await this.awaited());
    };
    await this.poll(leftover, 'leaves nothing behind').toBeUndefined();
  }

  private poll = <Value>(look: () => Promise<Value>, claim: string) =>
    expect.poll(look, { ...QUICKLY, message: `${this.screen} ${claim}` });

  private isAtTabs = () => this.page.evaluate(() => globalThis.workbench.depth() === 1);
}
