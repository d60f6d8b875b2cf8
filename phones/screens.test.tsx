// Renders every screen of the app as on a phone, with the sandbox as its services.
import { Platform, StatusBar } from 'react-native';
import { tabs } from '#/app/home/tabs';
import { routes } from '#/app/routes';
import { navigationRef } from '#/navigation';
import { closeScreens, comeToRest, endApp, openScreen, startApp, strayTexts, texts, unreachableButtons } from './app';

/** Warnings of libraries that are known and harmless. */
const KNOWN = /Non-serializable values were found|Some of the callbacks in the gesture/;

const faults: string[] = [];

jest.setTimeout(600_000);
jest.mock('#/platform/reportError', () => {
  const reportError = (error: unknown) => console.error('A failure was dropped:', error);
  return {
    ...jest.requireActual('#/platform/reportError'),
    reportError,
    // The real one would call the real `reportError`.
    settleAll: (tasks: Promise<unknown>[]) => Promise.all(tasks.map((task) => task.catch(reportError))),
  };
});

beforeAll(async () => {
  for (const kind of ['error', 'warn'] as const) {
    jest.spyOn(console, kind).mockImplementation((...told: unknown[]) => {
      const text = told.map((part) => (part as Error | undefined)?.stack ?? String(part)).join(' ');
      if (!KNOWN.test(text)) faults.push(text);
    });
  }
  await startApp();
});
afterEach(async () => {
  const outOfReach = unreachableButtons();
  const misplaced = Platform.OS === 'ios' ? strayTexts() : [];
  await closeScreens();
  expect(faults.splice(0)).toEqual([]);
  expect(outOfReach).toEqual([]);
  expect(misplaced).toEqual([]);
});
afterAll(endApp);

test.each(tabs.map(({ name }) => name))('the tab %s', async (name) => {
  navigationRef.navigate('home', { screen: name });
  await comeToRest();
  expect(navigationRef.getCurrentRoute()?.name).toBe(name);
  expect(texts()).not.toContain('頁面加載失敗');
});

test('the mall has its light status bar again after another tab', async () => {
  // The status bar uses the props that were rendered last.
  const bars = (StatusBar as unknown as { _propsStack: { barStyle?: { value: string } | null }[] })._propsStack;
  for (const screen of ['HomeShop', 'HomeMy', 'HomeShop'] as const) {
    navigationRef.navigate('home', { screen });
    await comeToRest();
  }
  expect(bars.findLast(({ barStyle }) => barStyle)?.barStyle?.value).toBe('light-content');
});

test.each(Object.keys(routes))('%s', async (name) => {
  await openScreen(name);
  expect(texts()).not.toContain('頁面加載失敗');
});
