// The running app of the phones' tests, signed in to the sandbox.
import { existsSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { StackActions } from '@react-navigation/native';
import { createRoot } from 'test-renderer';
import { App } from '#/app/App';
import { connectServices } from '#/app/connectServices';
import { tabScreens } from '#/app/home/tabScreens';
import { routes } from '#/app/routes';
import { navigationRef } from '#/navigation';
import { pause } from '#/platform/pause';
import { reduxLogin } from '#/store/slices/authReducer';
import { store } from '#/store/store';

declare const services: { requestsUnderWay: number; signIn(): string };

/** The queue in which React schedules its rendering. */
const scheduler = jest.requireActual('scheduler');

const PAGES = join(__dirname, '../src/pages');

const examplesOf = (family: string) => {
  const file = join(PAGES, family, 'examples.ts');
  return existsSync(file) ? jest.requireActual(file).examples : {};
};
/** Realistic params by route. */
const examples: Record<string, object | undefined> = Object.assign({}, ...readdirSync(PAGES).map(examplesOf));

type View = ReturnType<typeof createRoot>['container'];

const root = createRoot({ textComponentTypes: ['Text'] });

const textOf = (parts: View['children']): string =>
  parts.map((part) => (typeof part === 'string' ? part : textOf(part.children))).join('');

const nameOf = ({ props, children }: View): string => props.accessibilityLabel ?? textOf(children);

export const texts = () =>
  root.container.queryAll(({ type }) => type === 'Text').map(({ children }) => textOf(children));

/** All names that are given for screen readers, such as those of icons. */
export const labels = (): string[] =>
  root.container.queryAll(({ props }) => !!props.accessibilityLabel).map(({ props }) => props.accessibilityLabel);

function isInside({ parent }: View, prop: string) {
  for (let view = parent; view; view = view.parent) if (view.props[prop]) return true;
  return false;
}

/**
 * Buttons that VoiceOver cannot reach, as a view around them is `accessible`: for an iPhone that view is one element
 * without parts.
 */
export const unreachableButtons = () =>
  root.container
    .queryAll(({ props }) => props.accessible && props.onClick)
    .filter((view) => isInside(view, 'accessible'))
    .map(nameOf);

/** Pressable texts outside of `accessible` views, which VoiceOver taps at their old position after scrolling. */
export const strayTexts = () =>
  root.container
    .queryAll(({ type }) => type === 'Text')
    .filter((text) => !isInside(text, 'accessible') && (text.props.onClick || isInside(text, 'onClick')))
    .map(({ children }) => textOf(children));

/** Presses a button of the screen in front, whose views come last. */
export function press(name: string) {
  const button = root.container.queryAll((view) => view.props.onClick && nameOf(view) === name).at(-1);
  button!.props.onClick({ nativeEvent: {} });
}

/** Waits until all requests are answered and their results rendered. */
export async function comeToRest() {
  let quietTurns = 0;
  while (quietTurns < 2) {
    await pause(20);
    // A callback of low priority runs once React has nothing left to render, or after some seconds.
    await new Promise((resolve) => scheduler.unstable_scheduleCallback(scheduler.unstable_LowPriority, resolve));
    // The second turn is for an answer's body, which arrives after its request has stopped counting.
    quietTurns = services.requestsUnderWay ? 0 : quietTurns + 1;
  }
}

export async function openScreen(name: string) {
  navigationRef.dispatch(StackActions.push(name, examples[name]));
  await comeToRest();
  expect(navigationRef.getRootState()?.routes.at(-1)?.name).toBe(name);
}

export async function closeScreens() {
  navigationRef.dispatch(StackActions.popToTop());
  await comeToRest();
}

export async function startApp() {
  // React's test mode is off, since the app updates itself as on a phone.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  // React captures a stack trace for each element, which is slow with Jest's long ones.
  Error.stackTraceLimit = 10;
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
}

export async function endApp() {
  root.unmount();
  await comeToRest();
}
