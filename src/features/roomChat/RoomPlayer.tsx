import { useIsFocused } from '@react-navigation/native';
import { Text, View } from 'react-native';
import { PressView } from '#/components';
import { BackButton, LoadingCover, TXViewSuper } from '#/features/player';
import { useStackNavigation } from '#/navigation';
import { scaleStyle } from '#/theme';

/** A message shown instead of the video. */
export interface PlayerNotice {
  tips?: string;
  button: string;
  onPress: () => void;
}

export interface PlayerSettings {
  /** Decrypted stream address; '' when there is nothing to play. */
  source: string;
  notice?: PlayerNotice;
  /** Whether the stream address is still loading. */
  isLoading: boolean;
  onPlayStart: () => void;
}

export function RoomPlayer({ source, notice, isLoading, onPlayStart }: PlayerSettings) {
  const { goBack } = useStackNavigation();
  const isFocused = useIsFocused();

  if (source) {
    return (
      <TXViewSuper
        source={source}
        pause={!isFocused}
        style={styles.box}
        onTXViewSuperPlayStart={onPlayStart}
        onTXViewSuperClickSmallReturnBtn={goBack}
      />
    );
  }

  return (
    <View style={[styles.box, styles.empty]}>
      {isLoading && <LoadingCover />}
      {notice?.tips && <Text style={styles.tips}>{notice.tips}</Text>}
      {notice && (
        <PressView style={styles.button} onPress={notice.onPress}>
          <Text style={styles.label}>{notice.button}</Text>
        </PressView>
      )}
      <BackButton isFull={false} style={styles.back} onPress={goBack} />
    </View>
  );
}

const styles = scaleStyle({
  box: { width: '100%', height: (750 * 9) / 16 },
  empty: { alignItems: 'center', justifyContent: 'center', gap: 28, backgroundColor: '#000' },
  tips: { paddingHorizontal: 28, fontSize: 26, textAlign: 'center', color: '$BlackXL' },
  button: { paddingHorizontal: 48, paddingVertical: 16, borderRadius: 36, backgroundColor: '$Primary' },
  label: { fontSize: 28, lineHeight: 40, color: '$White' },
  back: { position: 'absolute', top: 0, left: 0 },
});
