// Renders every screen of the app as on a phone, with the sandbox as its services.
import { StackActions } from '@react-navigation/native';
import { existsSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { StatusBar } from 'react-native';
import { createRoot } from 'test-renderer';
import { App } from '#/app/App';
import { connectServices } from '#/app/connectServices';
import { tabs } from '#/app/home/tabs';
import { tabScreens } from '#/app/home/tabScreens';
import { routes } from '#/app/routes';
import { reduxLogin } from '#/store/slices/authReducer';
import { store } from '#/store/store';
import { navigationRef } from '#/navigation';

declare const services: { requestsUnderWay: number; signIn(): string };

const PAGES = join(__dirname, '../src/pages');
/** Warnings of libraries that are known and harmless. */
const KNOWN = /Non-serializable values were found|Some of the callbacks in the gesture/;

jest.setTimeout(600_000);
jest.mock('#/platform/ignoreError', () => {
  const ignoreError = (error: unknown) => console.error('A failure was dropped:', error);
  return {
    ignoreError,
    ignoreErrors: (tasks: Promise<unknown>[]) => Promise.all(tasks.map((task) => task.catch(ignoreError))),
  };
});

const examplesOf = (family: string) => {
  const file = join(PAGES, family, 'examples.ts');
  return existsSync(file) ? jest.requireActual(file).examples : {};
};
const examples: Record<string, object | undefined> = Object.assign({}, ...readdirSync(PAGES).map(examplesOf));

const root = createRoot({ textComponentTypes: ['Text'] });
const texts = () => root.container.queryAll(({ type }) => type === 'Text').map(({ children }) => children.join(''));
const faults: string[] = [];

/** Waits until all requests are answered and their results rendered. */
async function comeToRest() {
  for (let quietTurns = 0; quietTurns < 2;) {
    await new Promise((done) => setTimeout(done, 20));
    quietTurns = services.requestsUnderWay ? 0 : quietTurns + 1;
  }
}

beforeAll(async () => {
  // React's test mode is off, since the app updates itself as on a phone.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  // React captures a stack trace for each element, which is slow with Jest's long ones.
  Error.stackTraceLimit = 10;
  for (const kind of ['error', 'warn'] as const) {
    jest.spyOn(console, kind).mockImplementation((...told: unknown[]) => {
      const text = told.map((part) => (part as Error | undefined)?.stack ?? String(part)).join(' ');
      if (!KNOWN.test(text)) faults.push(text);
    });
  }
  // Loaded ahead, since loading code during the test would delay the answers.
  await Promise.all([
    ...Object.values(tabScreens).map((screen) => screen.preload?.()),
    ...Object.values(routes).map(({ screen }) => screen?.()),
  ]);
  connectServices();
  root.render(<App />);
  await comeToRest();
  store.dispatch(reduxLogin({ Token: services.signIn() }));
  await comeToRest();
});
afterEach(async () => {
  navigationRef.dispatch(StackActions.popToTop());
  await comeToRest();
  expect(faults.splice(0)).toEqual([]);
});
afterAll(async () => {
  root.unmount();
  await comeToRest();
});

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
  navigationRef.dispatch(StackActions.push(name, examples[name]));
  await comeToRest();
  expect(navigationRef.getRootState()?.routes.at(-1)?.name).toBe(name);
  expect(texts()).not.toContain('頁面加載失敗');
});
