import { expect, type Page, type Request, test as base } from '@playwright/test';
import type { Workbench } from '#/app/workbench.web';
import type { RootParams } from '#/navigation';
import { signIn } from '../../sandbox/account/login';
import { type Sandbox, startSandbox } from '../../sandbox/server';

declare global {
  var workbench: Workbench;
}

/** Controls the app in a test. */
export class App {
  private underWay = new Set<Request>();

  constructor(
    private page: Page,
    private sandbox: Sandbox,
  ) {
    page.on('request', (request) => /\/(tt|api|_expo|hot-update)\//.test(request.url()) && this.underWay.add(request));
    page.on('requestfinished', (request) => this.underWay.delete(request));
    page.on('requestfailed', (request) => this.underWay.delete(request));
  }

  /** The address of a pending request for data or code, if any. A property, as tests pass it to `expect.poll`. */
  awaited = () => [...this.underWay][0]?.url();

  /** Lets requests and timers finish, before a test checks that nothing has happened. Needs `page.clock.install()`. */
  async letTimePass(milliseconds = 1000) {
    await expect.poll(this.awaited).toBeUndefined();
    await this.page.clock.runFor(milliseconds);
    await expect.poll(this.awaited).toBeUndefined();
  }

  /** Runs the timers of the next ten seconds, and later ones only while the test calls `page.clock.runFor`. */
  async stopClock() {
    await this.page.clock.install();
    // `pauseAt` refuses a time that has passed, as a nearer one might on a busy machine.
    await this.page.clock.pauseAt(Date.now() + 10_000);
  }

  /** Starts or restarts the app; its storage is kept. */
  async start() {
    await this.page.goto(this.sandbox.url);
    // `waitForFunction` would send Playwright's own code into the page first, 350 KB for each test.
    await this.page.evaluate(async () => {
      while (!globalThis.workbench?.ready()) await new Promise(requestAnimationFrame);
    });
  }

  /** Opens a route directly by name. Without a login, private routes lead to the login screen. */
  async open<Name extends keyof RootParams>(name: Name, params?: RootParams[Name]) {
    await this.page.evaluate(([route, values]) => globalThis.workbench.push(route, values), [
      name,
      params as object,
    ] as const);
  }

  /** Signs in without the login screen, by default as the sample user. */
  async signIn(user = this.sandbox.world.users[0]!) {
    await this.page.evaluate((Token) => globalThis.workbench.signIn(Token), signIn(user));
  }

  /** Moves the app to the background or back to the foreground. */
  async setActive(active: boolean) {
    await this.page.evaluate(
      (state) => {
        Object.defineProperty(document, 'visibilityState', { configurable: true, value: state });
        document.dispatchEvent(new Event('visibilitychange'));
      },
      active ? 'visible' : 'hidden',
    );
  }

  async setNetwork(type: 'wifi' | 'cellular' | 'none') {
    await this.page.evaluate((value) => {
      const { connection } = navigator as unknown as { connection: EventTarget };
      Object.defineProperty(navigator, 'onLine', { configurable: true, value: value !== 'none' });
      Object.defineProperty(connection, 'type', { configurable: true, value });
      connection.dispatchEvent(new Event('change'));
    }, type);
  }

  /** Presses the back key of an Android phone. */
  async pressBack() {
    await this.page.evaluate(() => window.dispatchEvent(new Event('backkey')));
  }

  /** Opens a deep link in the running app. */
  async openLink(address: string) {
    await this.page.evaluate((detail) => window.dispatchEvent(new CustomEvent('applink', { detail })), address);
  }

  /** The name and params of the current screen. */
  async route() {
    const route = await this.page.evaluate(() => globalThis.workbench.route());
    return route && { name: route.name, params: route.params };
  }

  async routeName() {
    return (await this.route())?.name;
  }

  /** The number of open screens; the home tabs count as one. A property, as tests pass it to `expect.poll`. */
  depth = () => this.page.evaluate(() => globalThis.workbench.depth());
}

export const startServices = () => startSandbox({ port: 0, app: process.env.APP_BUILD ?? 'dist/web' });

/** Leaves the news tab without channels, whose texts and requests would disturb the tests of other screens. */
export const emptyFirstTab = (sandbox: Sandbox) => sandbox.answer('/UserHandler/GetItemsCategory', { Code: 1000 });

/** A Playwright test with its own instance of the app, and services in their original state. */
export const test = base.extend<{ hasNews: boolean; sandbox: Sandbox; app: App }, { services: Sandbox }>({
  // All tests of a Playwright worker use one server address, so that the browser reuses the app's compiled code.
  services: [
    // eslint-disable-next-line no-empty-pattern -- Playwright wants an object pattern here.
    async ({}, provide) => {
      const services = await startServices();
      await provide(services);
      await services.close();
    },
    { scope: 'worker' },
  ],
  hasNews: [false, { option: true }],
  // `reuseContext` resets neither the offline mode nor the permissions.
  context: async ({ context }, provide) => {
    await provide(context);
    await context.setOffline(false);
    await context.clearPermissions();
  },
  page: async ({ page }, provide) => {
    await provide(page);
    // Playwright itself resumes a paused clock too late, when the page may already belong to the next test.
    await page.clock.resume();
  },
  // Depends on `page` for the order only: until that is ready, the last test's app may still send requests.
  sandbox: async ({ page: _, hasNews, services }, provide) => {
    services.reset();
    if (!hasNews) emptyFirstTab(services);
    await provide(services);
  },
  app: async ({ page, sandbox }, provide) => {
    const faults: Error[] = [];
    page.on('pageerror', (fault) => faults.push(fault));
    const app = new App(page, sandbox);
    await app.start();
    await provide(app);
    expect(faults, 'errors that nothing caught').toEqual([]);
  },
});

export { expect };
