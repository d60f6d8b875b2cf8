import { isValidElement, type ReactNode, useState } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import emptyPicture from '#/assets/pictures/empty.svg';
import errorPicture from '#/assets/pictures/error.svg';
import { moderateScale, scaleStyle, windowHeight } from '#/theme';
import { useDelayed } from '#/utils/hooks/hooks';
import { Image } from '../images/Image';
import { Button } from '../pressables/Button';
import { Divider } from './Divider';

export const StateLoad = 'LOADING' as const;
export const StateError = 'ERROR' as const;
export const StateEmpty = 'EMPTY' as const;

export interface StatusViewProps {
  status?: typeof StateLoad | typeof StateError | typeof StateEmpty;
  tips?: string;
  /** A string is shown as a `Button` that calls `onPress`. */
  button?: ReactNode;
  onPress?: () => void;
  LoadComponent?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Shown for any other status, which only callers without types can pass. */
  children?: ReactNode;
}

/** What a screen shows while it has no content of its own. It fills the screen below a header of unscaled 44 points. */
export function StatusView({ style, ...state }: StatusViewProps) {
  const { top } = useSafeAreaInsets();
  return <View style={[styles.whole, { minHeight: windowHeight - top - 44 }, style]}>{drawState(state)}</View>;
}

StatusView.StateLoad = StateLoad;
StatusView.StateError = StateError;
StatusView.StateEmpty = StateEmpty;

function drawState({ status = StateEmpty, tips, button, onPress, LoadComponent, children }: StatusViewProps) {
  const isError = status === StateError;
  const notice = (
    <>
      <Image
        src={isError ? errorPicture : emptyPicture}
        style={isError ? styles.errorPicture : styles.emptyPicture}
        resizeMode="contain"
      />
      <Divider height={25} />
      <Text style={styles.tips}>{tips}</Text>
      {!!button && <Divider height={50} />}
      {typeof button === 'string' && !!button && <Button title={button} style={styles.button} onPress={onPress} />}
      {isValidElement(button) && button}
    </>
  );
  switch (status) {
    case StateLoad:
      if (isValidElement(LoadComponent)) return LoadComponent;
      return (
        // Android never clears a view's label. Without the key, a failure would reuse this view, and its label.
        <View key="loading" accessible role="progressbar" aria-label="加載中" style={styles.center}>
          <LoadingText />
        </View>
      );
    case StateError:
      return <View style={styles.center}>{notice}</View>;
    case StateEmpty:
      // At the top, unless the screen's `style` centres it.
      return notice;
    default:
      return children;
  }
}

/** Milliseconds before the loading text appears, so that it does not flash up during short requests. */
const LOADING_DELAY = 300;

/** Its text is there from the start, though transparent: tests tell by it that a screen is still loading. */
function LoadingText() {
  const [isLate, setLate] = useState(false);
  useDelayed(true, LOADING_DELAY, () => setLate(true));
  return <Text style={[styles.loading, { fontSize: moderateScale(20) }, isLate && styles.late]}>KestroKestrovia</Text>;
}

const styles = scaleStyle({
  whole: { flexGrow: 1, alignItems: 'center' },
  center: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  errorPicture: { width: 345, height: 276 },
  emptyPicture: { width: 150, height: 150 },
  tips: { fontSize: 28, textAlign: 'center', color: '$BlackL' },
  button: { minWidth: 300, borderRadius: 44 },
  loading: { fontWeight: '$Medium', color: 'transparent' },
  late: { color: '#DCDCDC' },
});
