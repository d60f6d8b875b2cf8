// Opens every route under every condition of the services. To test one folder: npm run e2e -- screens -g feedback:
import { expect, test } from '../helpers/app';
import { conditionNames } from './conditions';
import { families } from './families';
import { Walk } from './Walk';

const TABS = ['首頁', '短視頻', '放映廳', 'MALL', '我的'];

test('the walk knows every route of the app', async ({ app: _, page }) => {
  const walked = families.flatMap(({ screens }) => screens.map(({ name }) => name));
  const routes = await page.evaluate(() => globalThis.workbench.routeNames());
  expect(new Set(['home', ...walked])).toEqual(new Set(routes));
});

for (const condition of conditionNames) {
  test.describe(`while the services ${condition}`, () => {
    // One test after another, in the same page. After a failure, the next one starts with a new page.
    test.describe.configure({ mode: 'default' });
    let walk: Walk;
    test.beforeAll(async ({ browser }) => void (walk = await Walk.begin(browser, condition)));
    test.beforeEach(() => walk.renewServices());
    test.afterAll(() => walk.end());

    for (const { family, screens } of families) {
      if (!screens.length) continue;
      test(`${family}: ${screens.map(({ name }) => name).join(', ')}`, async () => {
        for (const screen of screens) await test.step(screen.name, () => walk.visit(screen));
      });
    }

    // Tested last, because opened tabs stay mounted below all other screens.
    test('home: the five tabs', async () => {
      await walk.startAgain();
      for (const tab of TABS) await test.step(tab, () => walk.visitTab(tab));
    });
  });
}
