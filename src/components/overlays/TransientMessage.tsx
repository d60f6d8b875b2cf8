import { useEffect, useLayoutEffect, useState } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { announce } from '#/platform/views/announce';
import { isDialogOpen, watchDialogs } from '#/platform/views/openDialogs';
import { Transition } from '#/platform/views/Transition';
import { moderateScale } from '#/theme';
import { useDelayed } from '#/utils/hooks/hooks';
import { motions } from './motion';

interface TransientMessageProps {
  message: string;
  style: StyleProp<ViewStyle>;
  textStyle: StyleProp<TextStyle>;
  /** How long the message stays at least, in ms; a long text stays long enough to be read, unless a dialog opens. */
  minDuration: number;
  motion: 'slideInUp' | 'zoomIn';
  /** While a dialog is open, a centred message moves to the top, so as not to cover the dialog's buttons. */
  placement: 'top' | 'center';
  onGone?: () => void;
}

/** How long it takes to read a message, in ms; at most 5 s. */
const timeToRead = ({ length }: string) => Math.min(length * 110, 5000);

const MOVE_TIME = 200;
const SLIDE_DISTANCE = 40;
const BELOW_HEADER = moderateScale(56);

/** A message above all screens that hides itself after a while; touches pass through it. */
export function TransientMessage({
  message,
  style,
  textStyle,
  minDuration,
  motion,
  placement,
  onGone,
}: TransientMessageProps) {
  const { top } = useSafeAreaInsets();
  /** Whether a dialog has been open: a centred message then stays at the top. Undefined before the first look. */
  const [staysAtTop, setStaysAtTop] = useState<boolean>();
  const [phase, setPhase] = useState<'there' | 'leaving' | 'gone'>('there');
  // Looks from a layout effect: by then, a loading toast that this message replaces no longer counts as a dialog.
  useLayoutEffect(() => {
    const shownAt = Date.now();
    const look = () => {
      setStaysAtTop((stays) => stays || isDialogOpen());
      // A dialog that opens after `minDuration` ends the message: an old error must not stand above a new success.
      // A message that has already gone must not appear again for its closing animation.
      if (isDialogOpen() && Date.now() > shownAt + minDuration) setPhase((now) => (now === 'gone' ? now : 'leaving'));
    };
    look();
    return watchDialogs(look);
  }, [minDuration]);
  useEffect(() => announce(message), [message]);
  const isThere = phase === 'there';
  useDelayed(isThere, MOVE_TIME + Math.max(minDuration, timeToRead(message)), () => setPhase('leaving'));

  function vanish() {
    setPhase('gone');
    onGone?.();
  }

  if (phase === 'gone' || staysAtTop === undefined) return null;
  const place = staysAtTop ? { paddingTop: top + BELOW_HEADER } : styles.center;
  return (
    <View style={[styles.space, placement === 'center' && place]}>
      <Transition
        role="alert"
        isThere={isThere}
        away={motions[motion](SLIDE_DISTANCE)}
        duration={MOVE_TIME}
        onEnd={isThere ? undefined : vanish}
      >
        <View style={style}>
          <Text style={textStyle}>{message}</Text>
        </View>
      </Transition>
    </View>
  );
}

const styles = StyleSheet.create({
  space: { ...StyleSheet.absoluteFill, zIndex: 999, alignItems: 'center', pointerEvents: 'none' },
  center: { justifyContent: 'center' },
});
