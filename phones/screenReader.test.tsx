import { NavigationContext } from '@react-navigation/native';
import { act, type ReactNode, useEffect, useState } from 'react';
import { AccessibilityInfo, Platform, Text, TextInput, type ViewProps } from 'react-native';
import { createRoot } from 'test-renderer';
import { Header, HeaderTabs, Modal, OverlayHost, PressView, StatusView, Toast, VerifyModal } from '#/components';
import { pause } from '#/platform/pause';
import { KeyboardObserver } from '#/platform/views/keyboardViews';

type Props = ViewProps & { onClick?: (event: object) => void };

type Watched = [event: string, tell: (isOn: boolean) => void];

beforeAll(() => {
  const watched = jest.mocked(AccessibilityInfo.addEventListener).mock.calls as unknown as Watched[];
  const [, tell] = watched.find(([event]) => event === 'screenReaderChanged')!;
  tell(true);
});

const moveFocus = jest.mocked(AccessibilityInfo.sendAccessibilityEvent);

const root = createRoot({ textComponentTypes: ['Text'] });
const find = (isWanted: (props: Props) => unknown) => root.container.queryAll(({ props }) => !!isWanted(props))[0]!;
const pass = (ms: number) => act(() => pause(ms));
/** Waits until a new screen has moved the focus, if it does. */
const untilArrived = () => pass(700);

/** Waits until a screen reader is moved to a view with these props. */
async function expectFocus(props: Props) {
  const inFocus = () => moveFocus.mock.lastCall?.[0];
  const wanted = expect.objectContaining({ props: expect.objectContaining(props) });
  for (let turns = 100; turns && !wanted.asymmetricMatch(inFocus()); turns--) await pass(50);
  expect(inFocus()).toMatchObject({ props });
}

const show = (page: ReactNode) =>
  act(async () =>
    root.render(
      <OverlayHost>
        <KeyboardObserver />
        {page}
      </OverlayHost>,
    ),
  );

/** Whether a screen reader finds the view, which no view around it may hide. */
function isInReach(isWanted: (props: Props) => unknown) {
  for (let view: ReturnType<typeof find> | null = find(isWanted); view; view = view.parent) {
    const { accessibilityElementsHidden: onIphone, importantForAccessibility: onAndroid }: Props = view.props;
    if (Platform.OS === 'ios' ? onIphone : onAndroid === 'no-hide-descendants') return false;
  }
  return true;
}

function Shop() {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <PressView accessibilityLabel="立即購買" onPress={() => setOpen(true)} />
      <Modal isVisible={isOpen} accessibilityLabel="選擇規格" onClose={() => setOpen(false)}>
        <Text testID="red">紅色</Text>
      </Modal>
    </>
  );
}

test('a dialog takes the focus, hides the page below it, and gives the focus back', async () => {
  const isButton = ({ accessibilityLabel }: Props) => accessibilityLabel === '立即購買';
  await show(<Shop />);
  act(() => find(isButton).props.onClick({ nativeEvent: {} }));
  await expectFocus({ accessible: true, accessibilityLabel: '選擇規格' });
  expect(isInReach(isButton)).toBe(false);
  expect(isInReach(({ testID }) => testID === 'red')).toBe(true);

  act(() => find(({ onAccessibilityEscape }) => onAccessibilityEscape).props.onAccessibilityEscape());
  await expectFocus({ accessibilityLabel: '立即購買' });
  expect(isInReach(isButton)).toBe(true);
});

const TITLE = { centerComponent: { text: '我的訂單' } };
const LOADING_TITLE = { centerComponent: { text: '' } };
const NO_TITLE = { centerComponent: null };
const TO_TITLE = [[{ props: { accessibilityRole: 'header' } }, 'focus']];

test.each([
  { name: 'moves the focus to its title', first: TITLE, moves: TO_TITLE },
  { name: 'moves the focus to its title once that has loaded', first: LOADING_TITLE, moves: TO_TITLE },
  { name: 'leaves the focus in a field', first: TITLE, isWriting: true, moves: [] },
  { name: 'leaves the focus alone when its title is scrolled into view later', first: NO_TITLE, moves: [] },
])('a new screen $name', async ({ name, first, isWriting, moves }) => {
  const focused = jest
    .spyOn(TextInput.State, 'currentlyFocusedInput')
    .mockReturnValue((isWriting ? {} : null) as never);
  await show(<Header key={name} headerObj={first} />);
  await untilArrived();
  await show(<Header key={name} headerObj={TITLE} />);
  await untilArrived();
  expect(moveFocus.mock.calls).toMatchObject(moves);
  focused.mockRestore();
});

const navigation = { isFocused: () => true, canGoBack: () => false, addListener: () => () => {} } as never;

test('a new screen with tabs in place of a title moves the focus to the active one', async () => {
  await show(
    <NavigationContext value={navigation}>
      <HeaderTabs tabs={['我的積分', '我的算力']} activeTab={1} goToPage={() => {}} />
    </NavigationContext>,
  );
  await expectFocus({ accessibilityRole: 'tab', accessibilityState: { selected: true } });
});

test('after a dialog, the focus returns to the tab that was pressed last', async () => {
  const page = (activeTab: number, isVisible = false) => (
    <NavigationContext value={navigation}>
      <HeaderTabs key="pressed" tabs={['我的積分', '我的算力']} activeTab={activeTab} goToPage={() => {}} />
      <Modal isVisible={isVisible} accessibilityLabel="溫馨提示" />
    </NavigationContext>
  );
  await show(page(0));
  await untilArrived();
  act(() => find((props) => props.onClick && props.accessibilityState?.selected === false).props.onClick!({}));
  await show(page(1, true));
  await expectFocus({ accessibilityLabel: '溫馨提示' });
  await show(page(1));
  await expectFocus({ accessibilityRole: 'tab', accessibilityState: { selected: true } });
});

test('a title that takes too long to load leaves the focus alone', async () => {
  await show(<Header key="late" headerObj={LOADING_TITLE} />);
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 10_000);
  await show(<Header key="late" headerObj={TITLE} />);
  clock.mockRestore();
  await untilArrived();
  expect(moveFocus).not.toHaveBeenCalled();
});

test('a new screen leaves the focus in a dialog that it opens', async () => {
  await show(
    <>
      <Header key="behind" headerObj={TITLE} />
      <Modal isVisible accessibilityLabel="溫馨提示" />
    </>,
  );
  await untilArrived();
  await expectFocus({ accessibilityLabel: '溫馨提示' });
});

test('a button that becomes disabled stays where the focus is, and says so', async () => {
  // A screen reader loses a button that is mounted anew.
  const onMount = jest.fn();
  function Word() {
    useEffect(onMount, []);
    return <Text>發送</Text>;
  }
  for (const disable of [false, true]) {
    await show(
      <PressView accessibilityLabel="發送" disable={disable}>
        <Word />
      </PressView>,
    );
    const { accessible, accessibilityState } = find(({ accessibilityLabel }) => accessibilityLabel === '發送').props;
    expect([accessible, accessibilityState.disabled]).toEqual([true, disable]);
  }
  expect(onMount).toHaveBeenCalledTimes(1);
});

test('a failure gets a view of its own, as Android would go on calling the old one "loading"', async () => {
  await show(<StatusView status="LOADING" />);
  const spinner = find((props) => props['aria-label'] === '加載中');
  await show(<StatusView status="ERROR" tips="加載失敗" />);
  // If the failure had reused the spinner's view, this label would have changed.
  expect(spinner.props['aria-label']).toBe('加載中');
});

test('a message is spoken', () => {
  act(() => void Toast.showError('庫存不足'));
  expect(AccessibilityInfo.announceForAccessibilityWithOptions).toHaveBeenCalledWith('庫存不足', expect.anything());
});

// On Android, a keyboard's Enter is a click.
const WAYS = Platform.OS === 'android' ? ['onAccessibilityAction', 'onClick'] : ['onAccessibilityAction'];

test.each(WAYS)('the slider before a verification code also works without dragging: %s', async (way) => {
  const onVerify = jest.fn();
  await show(<VerifyModal key={way} ref={(modal) => modal?.handleVisible(true)} onVerify={onVerify} />);
  const slider = find(({ accessible, accessibilityRole }) => accessible && accessibilityRole === 'adjustable');
  act(() => slider.props[way]({ nativeEvent: { actionName: 'increment' } }));
  await pass(600);
  expect(onVerify).toHaveBeenCalledTimes(1);
});
