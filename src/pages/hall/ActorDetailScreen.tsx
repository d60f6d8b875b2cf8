import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, Image, PageView, PressView } from '#/components';
import { useParams, useStackNavigation } from '#/navigation';
import { useTitleFocus } from '#/platform/views/titleFocus';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { usePictureRatio } from '#/utils/hooks/usePictureRatio';
import { copyWithToast } from '#/utils/text/copyWithToast';
import { profileOf } from './artistes/profile';
import information from './assets/information.svg';
import spotlights from './assets/spotlights.svg';

export default function ActorDetailScreen() {
  const navigation = useStackNavigation();
  const { top, bottom } = useSafeAreaInsets();
  const { item } = useParams('actorDetail');
  const { picture, microblog, basics, likes } = profileOf(item);
  const ratio = usePictureRatio(picture) ?? 1;
  const titleRef = useTitleFocus();
  return (
    <PageView isWhite headerHide headerObj={{ barStyle: 'light-content' }}>
      <View style={styles.head}>
        <Image src={picture ?? spotlights} style={[styles.picture, picture && { height: scalePx(750) / ratio }]} />
        <View style={styles.names}>
          <Text ref={titleRef} role="heading" style={styles.name}>
            {item.Name}
          </Text>
          <Text style={styles.english}>{item.EnName}</Text>
        </View>
        {microblog !== '' && (
          <PressView style={styles.microblog} onPress={() => copyWithToast(microblog, '微博鏈接已經復制')}>
            <Text style={styles.microblogText}>藝員微博</Text>
          </PressView>
        )}
        <PressView
          isBack
          accessibilityLabel="返回"
          style={[styles.back, { top: top + scalePx(20) }]}
          onPress={navigation.goBack}
        >
          <Icon name="back" color="#fff" />
        </PressView>
      </View>
      <View style={[styles.panel, { paddingBottom: bottom }]}>
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.groups}>
          <Group title="基本資料" icon={<Image src={information} style={styles.icon} />} lines={basics} />
          {likes.length > 0 && (
            <>
              <View style={styles.divider} />
              <Group
                title="最喜歡的"
                icon={<Icon name="heart" size={scalePx(36)} color={themeMap.$Primary} />}
                lines={likes}
              />
            </>
          )}
        </ScrollView>
      </View>
    </PageView>
  );
}

interface GroupProps {
  title: string;
  icon: ReactNode;
  lines: { label: string; value: string }[];
}

const Group = ({ title, icon, lines }: GroupProps) => (
  <>
    <View style={styles.title}>
      {icon}
      <Text style={styles.titleText}>{title}</Text>
    </View>
    {lines.map(({ label, value }) => (
      <View key={label} style={styles.line}>
        <Text style={styles.label}>{label}</Text>
        <Text style={styles.value}>{value}</Text>
      </View>
    ))}
  </>
);

const styles = scaleStyle({
  head: {
    height: 500,
    flexDirection: 'row',
    alignItems: 'flex-end',
    paddingHorizontal: 30,
    paddingBottom: 56,
    overflow: 'hidden',
    backgroundColor: '#2A1035',
  },
  picture: { position: 'absolute', top: 0, left: 0, width: 750, height: 500 },
  names: { flex: 1 },
  name: {
    fontSize: 44,
    fontWeight: 'bold',
    color: '$White',
    textShadowColor: 'rgba(0, 0, 0, 0.4)',
    textShadowRadius: 6,
  },
  english: { fontSize: 26, color: '$White' },
  microblog: {
    height: 56,
    justifyContent: 'center',
    paddingHorizontal: 26,
    borderRadius: 28,
    backgroundColor: '$White',
  },
  microblogText: { fontSize: 24, color: '$Primary' },
  back: {
    position: 'absolute',
    left: 24,
    width: 80,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 40,
    backgroundColor: 'rgba(0, 0, 0, 0.2)',
  },
  panel: {
    flex: 1,
    marginTop: -scalePx(29),
    overflow: 'hidden',
    borderTopLeftRadius: 29,
    borderTopRightRadius: 29,
    backgroundColor: '$White',
  },
  groups: { gap: 22, padding: 36, paddingBottom: 100 },
  divider: { height: StyleSheet.hairlineWidth, marginVertical: 10, backgroundColor: '$Divider' },
  title: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { width: 36, height: 36 },
  titleText: { fontSize: 32, fontWeight: 'bold', color: '#1f1f1f' },
  line: { flexDirection: 'row' },
  label: { width: 185, fontSize: 28, lineHeight: 40, color: '$BlackL' },
  value: { flex: 1, fontSize: 28, lineHeight: 40, color: '#1f1f1f' },
});
