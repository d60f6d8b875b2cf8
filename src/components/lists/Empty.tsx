import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import emptyPicture from '#/assets/pictures/empty.svg';
import type { PictureSource } from '#/platform/views/Picture';
import { moderateScale } from '#/theme';
import { Image } from '../images/Image';
import { PressView } from '../pressables/PressView';

interface EmptyProps {
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ViewStyle>;
  showText?: boolean;
  text?: string;
  textStyle?: StyleProp<TextStyle>;
  /** Shows a button that asks for sources to play, for films that have none. */
  showButton?: boolean;
  onButtonPress?: () => void;
  customIcon?: PictureSource;
}

export function Empty({
  style,
  imageStyle,
  showText = true,
  text = '空空如也',
  textStyle,
  showButton = false,
  onButtonPress,
  customIcon = emptyPicture,
}: EmptyProps) {
  return (
    <View style={[styles.page, style]}>
      <Image src={customIcon} resizeMode="contain" style={[styles.picture, imageStyle]} />
      {showText && <Text style={[styles.text, textStyle]}>{text}</Text>}
      {showButton && (
        <PressView style={styles.button} onPress={onButtonPress}>
          <Text style={styles.buttonText}>獲取播放資源</Text>
        </PressView>
      )}
    </View>
  );
}

const PICTURE_SIZE = moderateScale(75);

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', alignItems: 'center' },
  picture: { width: PICTURE_SIZE, height: PICTURE_SIZE, marginTop: -PICTURE_SIZE, marginBottom: moderateScale(10) },
  text: { fontSize: moderateScale(14), fontWeight: '400', textAlign: 'center', color: 'rgba(0, 0, 0, 0.25)' },
  button: {
    height: moderateScale(35),
    borderRadius: moderateScale(35),
    paddingHorizontal: moderateScale(15),
    justifyContent: 'center',
    backgroundColor: '#D53D3C',
  },
  buttonText: { fontSize: moderateScale(14), color: '#ffffff' },
});
