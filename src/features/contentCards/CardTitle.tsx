import { type StyleProp, Text, type TextStyle } from 'react-native';
import { trans } from '#/features/sysConfig';
import { scaleStyle } from '#/utils/theme';

interface CardTitleProps {
  title: string;
  isUnderReview?: boolean;
  style?: StyleProp<TextStyle>;
}

export const CardTitle = ({ title, isUnderReview, style }: CardTitleProps) => (
  <Text numberOfLines={3} style={[styles.title, style]}>
    {trans(title)}
    {isUnderReview && <Text style={styles.review}> * 待審核</Text>}
  </Text>
);

const styles = scaleStyle({
  title: { fontSize: 28, lineHeight: 35, color: '#222222' },
  review: { fontSize: 22, color: '$Primary' },
});
