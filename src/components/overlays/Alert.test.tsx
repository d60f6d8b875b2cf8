import { act } from 'react';
import { createRoot } from 'test-renderer';
import type { ButtonProps } from '../pressables/Button';
import { Alert } from './Alert';
import type { ModalProps } from './Modal';
import { OverlayHost } from './overlayLayer';
import { Toast } from './Toast';

/** The newest dialog: `confirm` presses its last button, and `disappear` ends its closing animation. */
const mockDialog: { confirm?: ButtonProps['onPress']; disappear?: () => void; takesBackKey?: () => boolean } = {};

jest.mock('#/platform/device/backKey', () => ({
  onBackKey: (listener: () => boolean) => void (mockDialog.takesBackKey = listener),
}));
jest.mock('#/platform/views/gestures', () => ({ GestureRoot: ({ children }: ModalProps) => children }));
jest.mock('../pressables/Button', () => ({
  Button: ({ onPress }: ButtonProps) => {
    mockDialog.confirm = onPress;
    return null;
  },
}));
jest.mock('./Toast', () => ({ Toast: { showError: jest.fn() } }));
jest.mock('./Modal', () => ({
  Modal: ({ children, onModalHide }: ModalProps) => {
    mockDialog.disappear = onModalHide;
    return children;
  },
}));

beforeAll(() => act(() => createRoot().render(<OverlayHost>{null}</OverlayHost>)));

test.each([
  ['once when it disappears', () => mockDialog.disappear?.(), ['confirmed', 'closed']],
  ['once when another one replaces it', () => void Alert.alert('網絡異常'), ['confirmed', 'closed']],
  ['never when it is hidden, as at the end of a login', Alert.hide, ['closed']],
])('a dialog runs its chosen action %s', (_, end, expected) => {
  const events: string[] = [];
  const actions = [{ text: '確認', onPress: () => void events.push('confirmed') }];
  const onClosed = () => {
    events.push('closed');
    // Callbacks may use the dialogs themselves.
    Alert.hide();
  };
  act(() => void Alert.alert('', '', actions, { onClosed }));
  expect(mockDialog.takesBackKey?.()).toBe(false);
  act(() => mockDialog.confirm?.({} as never));
  expect(events).toEqual([]);
  // Otherwise the back key would reach the screen below, which would ask its question again.
  expect(mockDialog.takesBackKey?.()).toBe(true);
  act(end);
  expect(mockDialog.takesBackKey?.()).toBe(false);
  // A later dialog that nobody answers repeats nothing.
  act(() => void Alert.alert('網絡異常'));
  act(() => mockDialog.disappear?.());
  expect(events).toEqual(expected);
});

test('an error of a service leaves an open dialog in place', () => {
  const onClosed = jest.fn();
  act(() => void Alert.alert('', '暫時無法確認支付結果', [], { onClosed }));
  act(() => Alert.tellFault('服務器異常錯誤'));
  expect(onClosed).not.toHaveBeenCalled();
  expect(Toast.showError).toHaveBeenCalledWith('服務器異常錯誤');

  act(Alert.hide);
  // Set again when a new dialog draws its button.
  delete mockDialog.confirm;
  act(() => Alert.tellFault('服務器異常錯誤'));
  expect(mockDialog.confirm).toBeDefined();
});
