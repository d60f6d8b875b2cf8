import { Text, View } from 'react-native';
import { icons } from '#/assets/icons';
import { Icon, LinearGradient, PressView } from '#/components';
import { cloudIcons } from '#/features/cloudFiles';
import { toNavigate } from '#/navigation';
import { scalePx, scaleStyle } from '#/theme';
import { useStorage } from '../components/useStorage';
import { tabIcons } from '../icons';
import { useCloudTabs } from '../tabs';

export function EntryCards() {
  const { remaining } = useStorage();
  const tabs = useCloudTabs();
  const cards = [
    {
      title: '視頻',
      icon: icons['short-video'],
      colors: ['#6EA8FF', '#3D7BFF'],
      open: (label: string) => toNavigate('cloudType', { label, FileType: 'video' }),
    },
    {
      title: '圖片',
      icon: icons.image,
      colors: ['#FFB36B', '#FF8A3D'],
      open: (label: string) => toNavigate('cloudType', { label, FileType: 'image' }),
    },
    {
      title: '雲傳輸',
      icon: tabIcons.transfers.normal,
      colors: ['#5ED6B2', '#2FB98F'],
      open: () => tabs.navigate('CloudTransmit'),
    },
    { title: '雲分享', icon: icons.share, colors: ['#A795FF', '#7C66F5'], open: () => toNavigate('cloudShare') },
  ] as const;
  return (
    <>
      <PressView onPress={() => tabs.navigate('CloudFiles')}>
        <LinearGradient colors={['#3AA0FF', '#2678FF']} style={styles.files}>
          <View style={styles.texts}>
            <Text style={styles.filesTitle}>我的文件</Text>
            <Text style={styles.room}>{`剩余可用空間 ${remaining}`}</Text>
          </View>
          <Icon name={cloudIcons.folder} size={scalePx(120)} color="#ffffff55" />
        </LinearGradient>
      </PressView>
      <View style={styles.cards}>
        {cards.map(({ title, icon, colors, open }) => (
          <PressView key={title} style={styles.place} onPress={() => open(title)}>
            <LinearGradient colors={colors} end={{ x: 1, y: 1 }} style={styles.card}>
              <Text style={styles.title}>{title}</Text>
              <Icon name={icon} size={scalePx(64)} color="#ffffffcc" />
            </LinearGradient>
          </PressView>
        ))}
      </View>
    </>
  );
}

const styles = scaleStyle({
  files: { flexDirection: 'row', alignItems: 'center', height: 190, paddingHorizontal: 36, borderRadius: 20 },
  texts: { flex: 1, gap: 14 },
  filesTitle: { fontSize: 36, fontWeight: '600', color: '$White' },
  room: { fontSize: 24, color: '#ffffffcc' },
  cards: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 30 },
  place: { width: '47.8%' },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 150,
    paddingHorizontal: 30,
    borderRadius: 20,
  },
  title: { fontSize: 30, fontWeight: '500', color: '$White' },
});
