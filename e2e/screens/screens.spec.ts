// Every route under every condition of the services. One family: npm run e2e -- screens -g feedback:
import { expect, test as base } from '../helpers/app';
import { conditionNames, makeServices } from './conditions';
import { families } from './families';
import { Walk } from './Walk';

const SCREENS_PER_TEST = 8;

const test = base.extend<{ walk: Walk }>({
  walk: async ({ app, page }, provide) => {
    // React reports here what made a screen crash.
    page.on('console', (message) => {
      if (/^\w*Error\b/.test(message.text()))
        test.info().annotations.push({ type: 'logged', description: message.text() });
    });
    const walk = new Walk(app, page);
    await page.clock.install();
    await app.signIn();
    await provide(walk);
    const { status, annotations } = test.info();
    if (status !== 'passed') expect.soft(annotations.map(({ description }) => description)).toEqual([]);
  },
});

test.describe.configure({ timeout: 120_000 });

for (const condition of conditionNames) {
  test(`home: the five tabs while the services ${condition}`, async ({ app, page, sandbox, walk }) => {
    await walk.expectAtRest();
    makeServices(sandbox, condition);
    await app.start();
    for (const tab of ['首頁', '短視頻', '放映廳', 'MALL', '我的']) {
      await test.step(tab, async () => {
        // The bar's tab stands last; a dialog may lie over it.
        await page.getByRole('tab', { name: tab, includeHidden: true }).last().dispatchEvent('click');
        await walk.expectAtRest();
      });
    }
  });

  for (const { family, screens: all } of families) {
    // A placeholder asks nothing, so once is enough for it.
    const screens = all.filter(({ isBuilt }) => isBuilt || condition === 'answer');
    for (let first = 0; first < screens.length; first += SCREENS_PER_TEST) {
      const some = screens.slice(first, first + SCREENS_PER_TEST);
      const title = `${family}: ${some.map(({ name }) => name).join(', ')} while the services ${condition}`;
      test(title, async ({ page, sandbox, walk }) => {
        await walk.expectAtRest();
        makeServices(sandbox, condition);
        for (const { name, params } of some) {
          await test.step(name, async () => {
            await page.evaluate(`workbench.push('${name}', ${params})`);
            await walk.expectAtRest();
            await walk.expectWayBack();
          });
        }
      });
    }
  }
}
