import { Text } from 'react-native';
import placeholder from '#/assets/pictures/defaultAvatar.svg';
import { Image, PressView } from '#/components';
import type { StarRecord } from '#/net/contract/hall';
import { resizeImg50 } from '#/utils/files/resizedImages';
import { useStackNavigation } from '#/navigation';
import { scaleStyle } from '#/theme';
import { profileOf } from './profile';

export function StarCard({ item }: { item: StarRecord }) {
  const navigation = useStackNavigation();
  const { portrait } = profileOf(item);
  return (
    <PressView style={styles.card} onPress={() => navigation.push('actorDetail', { item })}>
      <Image src={portrait ? resizeImg50(portrait) : placeholder} style={styles.photo} />
      <Text numberOfLines={1} style={styles.name}>
        {item.Name}
      </Text>
      <Text numberOfLines={1} style={styles.english}>
        {item.EnName}
      </Text>
    </PressView>
  );
}

const styles = scaleStyle({
  card: {
    width: 189.5,
    marginLeft: 9.5,
    marginTop: 12,
    paddingBottom: 14,
    overflow: 'hidden',
    borderRadius: 10,
    backgroundColor: '$White',
  },
  photo: { width: 189.5, height: 186 },
  name: { marginTop: 10, fontSize: 26, fontWeight: 'bold', textAlign: 'center', color: '#1f1f1f' },
  english: { fontSize: 20, textAlign: 'center', color: '#f88559' },
});
