import { type Ref, useImperativeHandle, useState } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Avatar, Icon, type ImageProps, PressView, Sheet } from '#/components';
import { moderateScale, themeMap } from '#/theme';

export interface PrivateModalHandle {
  show(): void;
  hide(): void;
  toggle(): void;
}

interface PrivateModalProps {
  ref?: Ref<PrivateModalHandle>;
  /** Name of the person. */
  title?: string;
  describe?: string;
  fansText?: string;
  /** Picture of the person; defaults to the standard avatar. */
  source?: ImageProps['src'];
  /** Whether the user follows the person, and may therefore send messages. */
  isFollow?: boolean;
  /** Without this handler the card has no follow button, as for the user's own account. */
  onFollow?: () => void;
  onSendPrivateMessage?: () => void;
  goPersonalHomepage?: () => void;
  buttonStyle?: StyleProp<ViewStyle>;
  iconSize?: number;
  iconColor?: string;
  /** `false` draws the card inside the parent view instead of above all screens. */
  isRootSibling?: boolean;
  backdropOpacity?: number;
}

/** A "…" button that opens a person's profile card. */
export function PrivateModal({
  ref,
  title = '',
  describe,
  fansText,
  source,
  isFollow = false,
  onFollow,
  onSendPrivateMessage,
  goPersonalHomepage,
  buttonStyle,
  iconSize = moderateScale(24),
  iconColor = themeMap.$BlackM,
  isRootSibling = true,
  backdropOpacity = 0.25,
}: PrivateModalProps) {
  const [isVisible, setVisible] = useState(false);
  const show = () => setVisible(true);
  const hide = () => setVisible(false);
  useImperativeHandle(ref, () => ({ show, hide, toggle: () => setVisible((before) => !before) }));
  const hideAnd = (action?: () => void) => () => {
    hide();
    action?.();
  };

  return (
    <>
      <PressView bounce={false} accessibilityLabel="更多" style={buttonStyle} onPress={show}>
        <Icon name="more" size={iconSize} color={iconColor} />
      </PressView>
      <Sheet
        coverScreen={isRootSibling}
        isVisible={isVisible}
        accessibilityLabel={title}
        backdropOpacity={backdropOpacity}
        style={styles.card}
        onClose={hide}
      >
        <View style={styles.header}>
          <PressView accessibilityLabel={`${title}的主頁`} onPress={hideAnd(goPersonalHomepage)}>
            <Avatar src={source} size={moderateScale(50)} />
          </PressView>
          <View style={styles.names}>
            <Text numberOfLines={1} style={styles.title}>
              {title}
            </Text>
            {!!fansText && <Text style={styles.grey}>{fansText}</Text>}
          </View>
        </View>
        {!!describe && (
          <Text numberOfLines={3} style={[styles.grey, styles.describe]}>
            {describe}
          </Text>
        )}
        <View style={styles.buttons}>
          {isFollow && (
            <PressView style={[styles.button, styles.light]} onPress={hideAnd(onSendPrivateMessage)}>
              <Text style={[styles.label, styles.red]}>發私信</Text>
            </PressView>
          )}
          {onFollow && (
            <PressView style={styles.button} onPress={hideAnd(onFollow)}>
              <Text style={styles.label}>{isFollow ? '取消關註' : '關註'}</Text>
            </PressView>
          )}
        </View>
      </Sheet>
    </>
  );
}

const SPACE = moderateScale(10);

const styles = StyleSheet.create({
  card: { backgroundColor: themeMap.$PageBg },
  header: { flexDirection: 'row', gap: SPACE, padding: SPACE },
  names: { flex: 1, justifyContent: 'space-around' },
  title: { fontSize: moderateScale(16), color: '#333' },
  grey: { fontSize: moderateScale(14), color: themeMap.$BlackL },
  describe: { marginHorizontal: SPACE, marginBottom: 2 * SPACE },
  buttons: { flexDirection: 'row', gap: SPACE, marginHorizontal: SPACE, marginBottom: SPACE },
  button: {
    flex: 1,
    height: moderateScale(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: moderateScale(22),
    backgroundColor: themeMap.$Primary,
  },
  light: { backgroundColor: themeMap.$White },
  label: { fontSize: moderateScale(15), color: themeMap.$White },
  red: { color: themeMap.$Primary },
});
