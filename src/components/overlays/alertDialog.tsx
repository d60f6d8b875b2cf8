import { Fragment, type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { dialogColors, moderateScale, shadow, windowWidth } from '#/theme';
import { BounceTouchable } from '../pressables/BounceTouchable';
import { KestroModal } from './KestroModal';
import { overlaySlot } from './overlayLayer';

interface DialogOption {
  text: string;
  type?: 'cancel' | 'middle' | 'confirm';
  onPress?: () => void;
}

interface AlertDialogProps {
  /** Only a text is shown; an element leaves the header empty. */
  title?: ReactNode;
  message?: ReactNode;
  /** One to three buttons. For any other number there are 取消 and 確定, which only close the dialog. */
  options?: DialogOption[];
}

const DEFAULT_OPTIONS: DialogOption[] = [{ text: '取消' }, { text: '確定', type: 'confirm' }];

const optionColors = {
  cancel: dialogColors.gray1,
  middle: dialogColors.themeBlueColor,
  confirm: dialogColors.themeColor,
};

function AlertDialog({ title = '系統提示', message, options = [] }: AlertDialogProps) {
  const [isVisible, setIsVisible] = useState(true);
  const close = () => setIsVisible(false);
  const buttons = options.length >= 1 && options.length <= 3 ? options : DEFAULT_OPTIONS;

  return (
    <KestroModal
      isVisible={isVisible}
      accessibilityLabel={typeof title === 'string' ? title : undefined}
      style={styles.space}
      animationIn="zoomIn"
      animationInTiming={200}
      onClose={close}
    >
      <View style={styles.box}>
        {!!title && (
          <View style={styles.header}>{typeof title === 'string' && <Text style={styles.title}>{title}</Text>}</View>
        )}
        <View style={styles.body}>
          {typeof message === 'string' ? <Text style={styles.message}>{message}</Text> : message}
        </View>
        <View style={styles.footer}>
          {buttons.map(({ text, type = 'cancel', onPress }, index) => (
            <Fragment key={text}>
              {index > 0 && <View style={styles.separator} />}
              <BounceTouchable
                // A question has another button before this one. The only button of a notice takes presses at once.
                noEarlyPress={index > 0 && type === 'confirm'}
                style={styles.cell}
                onPress={() => {
                  onPress?.();
                  close();
                }}
              >
                <Text style={[styles.option, { color: optionColors[type] }]}>{text}</Text>
              </BounceTouchable>
            </Fragment>
          ))}
        </View>
      </View>
    </KestroModal>
  );
}

const slot = overlaySlot();

/** Lighter than the usual `Alert`: a button's action runs at once, and backdrop and back key always close it. */
export const alert = {
  show: (inputs: AlertDialogProps) => slot.show(<AlertDialog {...inputs} />),
  hide: slot.hide,
};

const line = { borderColor: dialogColors.lineColor };
const centered = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  space: { alignItems: 'center' },
  box: {
    width: windowWidth - moderateScale(80),
    borderRadius: moderateScale(4),
    overflow: 'hidden',
    backgroundColor: '#fff',
    ...shadow(),
  },
  header: { height: moderateScale(50), borderBottomWidth: StyleSheet.hairlineWidth, ...line, ...centered },
  title: { fontSize: moderateScale(16), fontWeight: 'bold', textAlign: 'center', color: dialogColors.blockColor3 },
  body: {
    minHeight: moderateScale(40),
    paddingVertical: moderateScale(10),
    paddingHorizontal: moderateScale(15),
    ...centered,
  },
  message: {
    fontSize: moderateScale(14),
    lineHeight: moderateScale(18),
    textAlign: 'center',
    color: dialogColors.blockColor3,
  },
  footer: { height: moderateScale(50), flexDirection: 'row', borderTopWidth: StyleSheet.hairlineWidth, ...line },
  separator: { width: StyleSheet.hairlineWidth, backgroundColor: dialogColors.lineColor },
  cell: { flex: 1, ...centered },
  option: { fontSize: moderateScale(16) },
});
