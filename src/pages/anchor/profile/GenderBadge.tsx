import { Text } from 'react-native';
import { Image, LinearGradient } from '#/components';
import { scaleStyle } from '#/theme';
import female from '../assets/female.svg';
import male from '../assets/male.svg';

const FEMALE = { icon: female, label: '女', colors: ['#FF9AA7', '#F43A78'] } as const;
const MALE = { icon: male, label: '男', colors: ['#9ACCFF', '#3A6FF4'] } as const;

export function GenderBadge({ sex, age }: { sex: number; age: number }) {
  const { icon, label, colors } = sex === 2 ? FEMALE : MALE;
  return (
    <LinearGradient colors={colors} style={styles.badge}>
      <Image src={icon} accessibilityLabel={label} style={styles.icon} />
      <Text style={styles.age}>{age}</Text>
    </LinearGradient>
  );
}

const styles = scaleStyle({
  badge: {
    height: 40,
    flexDirection: 'row',
    alignSelf: 'flex-start',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 14,
    borderRadius: 20,
  },
  icon: { width: 30, height: 30 },
  age: { fontSize: 24, fontWeight: '$Medium', color: '$White' },
});
