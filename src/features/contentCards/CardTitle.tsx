import { type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { CardLink } from '#/components';
import { useTrans } from '#/features/sysConfig';
import { scaleStyle } from '#/theme';

interface CardTitleProps {
  title: string;
  isUnderReview?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** The title of a `PressCard`, and its link. */
export function CardTitle({ title, isUnderReview, style, textStyle }: CardTitleProps) {
  const text = useTrans(title);
  // A link without a text would be read out without a name.
  const Frame = text ? CardLink : View;
  return (
    <Frame style={style}>
      <Text numberOfLines={3} style={[styles.title, textStyle]}>
        {text}
        {isUnderReview && <Text style={styles.review}> * 待審核</Text>}
      </Text>
    </Frame>
  );
}

const styles = scaleStyle({
  title: { fontSize: 28, lineHeight: 36, fontWeight: '$Medium', color: '#222222' },
  review: { fontSize: 22, color: '$Primary' },
});
