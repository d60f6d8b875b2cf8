import { type ReactNode, useEffect, useLayoutEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { onBackKey } from '#/platform/device/backKey';
import { scalePx, scaleStyle } from '#/theme';
import type { AlertAction } from '#/utils/notices';
import { Icon } from '../images/Icon';
import { Image, type ImageProps } from '../images/Image';
import { Button, Outline, Solid } from '../pressables/Button';
import { PressView } from '../pressables/PressView';
import { Modal } from './Modal';
import { type OverlayNode, overlaySlot } from './overlayLayer';
import { Toast } from './Toast';

interface AlertOptions {
  /** With `false`, only the buttons close the dialog, not a close icon, the backdrop or the back key. */
  cancelable?: boolean;
  /** A picture that sticks out above the dialog's top edge; round with `isCircle`. */
  logo?: ImageProps['src'];
  isCircle?: boolean;
  /** Called when the dialog has disappeared, whether or not a button was pressed. */
  onClosed?: () => void;
}

interface AlertPanelProps {
  title?: ReactNode;
  message?: ReactNode;
  actions?: AlertAction[];
  options?: AlertOptions;
  onGone: () => void;
}

/** The message of the open dialog, for `tellFault`; undefined when none is open. */
let openMessage: ReactNode;

/**
 * The button that was pressed in the dialog. Its action runs when the dialog has disappeared, or just before another
 * one takes its place. If the dialog is hidden earlier, as at the end of a login, the action is dropped.
 */
let chosen: AlertAction | undefined;

function runChosen() {
  const action = chosen;
  // Cleared first, as the action may open another dialog.
  chosen = undefined;
  action?.onPress?.();
}

function AlertPanel({ title = '系統提示', message = '', actions = [], options = {}, onGone }: AlertPanelProps) {
  const { cancelable = true, logo, isCircle } = options;
  const [isVisible, setIsVisible] = useState(true);
  const isQuestion = actions.length > 1;
  const close = () => setIsVisible(false);
  const choose = (action: AlertAction) => {
    // Only the first press counts: later ones come while the dialog is closing.
    chosen ??= action;
    close();
  };
  useLayoutEffect(() => {
    openMessage = isVisible ? message : undefined;
    return () => void (openMessage = undefined);
  }, [isVisible, message]);
  // Blocks the back key until the chosen action, if any, has run: the screen below would ask its question again.
  useEffect(() => onBackKey(() => !!chosen?.onPress), []);

  return (
    <Modal
      isVisible={isVisible}
      accessibilityLabel={typeof title === 'string' ? title : undefined}
      onClose={cancelable ? close : undefined}
      onModalHide={onGone}
    >
      <View style={styles.box}>
        {logo && (
          <View style={styles.logo}>
            <Image src={logo} style={[styles.picture, isCircle && styles.circle]} />
          </View>
        )}
        {typeof title === 'string' ? <Text style={styles.title}>{title}</Text> : title}
        {typeof message === 'string' ? <Text style={styles.message}>{message}</Text> : message}
        <View style={styles.buttons}>
          {actions.map((action) => (
            <Button
              key={action.text}
              title={action.text}
              type={action.style === 'cancel' ? Outline : Solid}
              isGradient={action.style !== 'cancel'}
              noEarlyPress={isQuestion && action.style !== 'cancel'}
              style={[styles.button, { width: scalePx(isQuestion ? 230 : 460) }]}
              onPress={() => choose(action)}
            />
          ))}
        </View>
      </View>
      {cancelable && (
        <PressView style={styles.close} accessibilityLabel="關閉" onPress={close}>
          <Icon name="close-circle" size={scalePx(48)} color="#FFF" />
        </PressView>
      )}
    </Modal>
  );
}

const slot = overlaySlot();

/** The dialog for questions and notices. */
export const Alert = {
  alert(title?: ReactNode, message?: ReactNode, actions?: AlertAction[], options?: AlertOptions) {
    // Comes before `show`, which drops the action of the dialog that it replaces.
    runChosen();
    const onGone = () => {
      runChosen();
      dialog.destroy();
    };
    const panel = <AlertPanel title={title} message={message} actions={actions} options={options} onGone={onGone} />;
    const dialog: OverlayNode = slot.show(panel, () => {
      chosen = undefined;
      options?.onClosed?.();
    });
    return dialog;
  },
  /**
   * Shows an error of a service. As it may occur at any time, it does not replace an open dialog, such as a question or
   * the result of a payment, but appears above it as a toast, unless the dialog shows the same message.
   */
  tellFault(message: string) {
    if (openMessage === undefined) Alert.alert('系統提示', message, [{ text: '關閉提示' }]);
    else if (openMessage !== message) Toast.showError(message);
  },
  hide: slot.hide,
};

const styles = scaleStyle({
  box: {
    width: 600,
    alignSelf: 'center',
    alignItems: 'center',
    paddingVertical: 40,
    paddingHorizontal: 20,
    borderRadius: 10,
    backgroundColor: '$White',
  },
  logo: { marginTop: -scalePx(100), marginBottom: 30 },
  picture: { width: 120, height: 120 },
  circle: { borderRadius: 60 },
  title: { fontSize: 32, fontWeight: 'bold', textAlign: 'center', color: '$BlackS' },
  message: { margin: 20, fontSize: 28, lineHeight: 40, color: '$BlackM' },
  buttons: { width: '100%', marginTop: 20, flexDirection: 'row', justifyContent: 'space-around' },
  button: { height: 84, borderRadius: 44 },
  close: { width: 100, height: 60, marginTop: 45, alignSelf: 'center', alignItems: 'center', justifyContent: 'center' },
});
