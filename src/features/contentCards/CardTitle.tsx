import { type StyleProp, Text, type TextStyle } from 'react-native';
import { useTrans } from '#/features/sysConfig';
import { scaleStyle } from '#/theme';

interface CardTitleProps {
  title: string;
  isUnderReview?: boolean;
  style?: StyleProp<TextStyle>;
}

/** The title of a `PressCard`, and its link. */
export function CardTitle({ title, isUnderReview, style }: CardTitleProps) {
  const text = useTrans(title);
  return (
    <Text accessibilityRole={text ? 'link' : undefined} numberOfLines={3} style={[styles.title, style]}>
      {text}
      {isUnderReview && <Text style={styles.review}> * 待審核</Text>}
    </Text>
  );
}

const styles = scaleStyle({
  title: { fontSize: 28, lineHeight: 36, fontWeight: '$Medium', color: '#222222' },
  review: { fontSize: 22, color: '$Primary' },
});
