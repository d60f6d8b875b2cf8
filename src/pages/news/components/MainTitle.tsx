import { useEffect, useState } from 'react';
import { StatusBar, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { postSearchs } from '#/net/endpoints/account';
import { device } from '#/platform/device/device';
import { useRequest } from '#/loading';
import { moderateScale, scalePx, scaleStyle, themeMap } from '#/theme';
import { Icon, Image, lazyPart, PressView } from '#/components';
import wordmark from '../assets/wordmark.svg';

const WORD_TIME = 3000;
const HEIGHT = moderateScale(device.isPad ? 44 : { android: 35, ios: 40 }[device.os]);

const CreationSheet = lazyPart(() => import('./CreationSheet'));

interface MainTitleProps {
  isFocused: boolean;
  goToSearch: () => void;
}

/** The header of the news tab. */
export function MainTitle({ isFocused, goToSearch }: MainTitleProps) {
  const { top } = useSafeAreaInsets();
  const [openings, setOpenings] = useState(0);
  return (
    <View style={[styles.bar, { paddingTop: top, height: top + HEIGHT }]}>
      {isFocused && <StatusBar animated translucent backgroundColor="transparent" barStyle="light-content" />}
      <Image src={wordmark} accessibilityLabel="Kestro" resizeMode="contain" style={styles.logo} />
      <PressView accessibilityLabel="搜索" bounce={false} style={styles.search} onPress={goToSearch}>
        <Icon name="search" size={scalePx(30)} color={themeMap.$BlackL} />
        <HotWord isTurning={isFocused} />
      </PressView>
      <PressView accessibilityLabel="創作" hitSlop={10} style={styles.create} onPress={() => setOpenings(openings + 1)}>
        <Icon name="plus" size={scalePx(34)} color={themeMap.$Primary} />
      </PressView>
      {openings > 0 && <CreationSheet key={openings} />}
    </View>
  );
}

function HotWord({ isTurning }: { isTurning: boolean }) {
  const { value } = useRequest(() => postSearchs({ body: { Limit: 20, Offset: 1 }, showError: false }));
  const words = value?.Searchs ?? [];
  const [turns, setTurns] = useState(0);
  useEffect(() => {
    if (!isTurning || words.length < 2) return;
    const timer = setInterval(() => setTurns((last) => last + 1), WORD_TIME);
    return () => clearInterval(timer);
  }, [isTurning, words.length]);
  return (
    <Text numberOfLines={1} style={styles.word}>
      {words[turns % words.length]?.Content}
    </Text>
  );
}

const styles = scaleStyle({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 22, paddingHorizontal: 26, backgroundColor: '$Primary' },
  logo: { width: 156, height: 38 },
  search: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: 58,
    paddingHorizontal: 20,
    borderRadius: 29,
    backgroundColor: '#F5F6F7',
  },
  word: { flex: 1, fontSize: 26, color: '$BlackL' },
  create: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: '$White',
  },
});
