import dayjs from 'dayjs';
import { useEffect, useState } from 'react';
import { StatusBar, StyleSheet, Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Image, Modal, PressView } from '#/components';
import { reportVideoADInfo } from '#/features/behaviour';
import { SoundLayer } from '#/features/player';
import type { AdvertRecord } from '#/net/contract/system';
import { setNavigationBarHidden } from '#/platform/device/navigationBar';
import { reportError } from '#/platform/reportError';
import { appStorage } from '#/store/appStorage';
import { scaleStyle } from '#/theme';
import { KEY_SPLASH_AD_SHOW_TIME } from '#/utils/constants';
import { noteLaunchDecision } from './launchDecision';
import { openAdvert } from './openAdvert';

const noteLaunchAdvertShown = () => appStorage.setItem(KEY_SPLASH_AD_SHOW_TIME, dayjs().format('YYYY-MM-DD HH:mm:ss'));

/** An advert open this many seconds longer than its `Duration` was in the background meanwhile, and is not reported. */
const OVERTIME = 2;

/** The full-screen advert shown when the app starts. */
export default function LaunchCover({ advert, onClosed }: { advert: AdvertRecord; onClosed: () => void }) {
  const { top } = useSafeAreaInsets();
  const { ID, Duration = 0 } = advert;
  const [secondsLeft, setSecondsLeft] = useState(Duration);
  const [isSkipped, setSkipped] = useState(false);
  // For the last second, the countdown shows 0.
  const isVisible = !isSkipped && secondsLeft >= 0;

  useEffect(() => {
    if (!isVisible) return;
    const shownAt = Date.now();
    const timer = setInterval(() => setSecondsLeft((left) => left - 1), 1000);
    noteLaunchAdvertShown().catch(reportError);
    setNavigationBarHidden(true);
    return () => {
      clearInterval(timer);
      setNavigationBarHidden(false);
      const seconds = Math.floor((Date.now() - shownAt) / 1000);
      if (seconds < Duration + OVERTIME) reportVideoADInfo(ID, Math.min(seconds, Duration));
    };
  }, [isVisible, ID, Duration]);

  const skip = () => setSkipped(true);
  const jump = () => {
    if (!advert.Goto || !isVisible) return;
    openAdvert(advert);
    skip();
  };

  return (
    <Modal
      coverScreen
      isVisible={isVisible}
      accessibilityLabel="廣告"
      animationIn="fadeIn"
      onModalShow={noteLaunchDecision}
      onModalHide={onClosed}
    >
      {isVisible && <StatusBar hidden />}
      {/* Pauses the players below. */}
      {isVisible && <SoundLayer />}
      <PressView
        feedback="none"
        accessibilityRole={advert.Goto ? 'link' : 'image'}
        accessibilityLabel={advert.Title || '廣告'}
        style={StyleSheet.absoluteFill}
        onPress={jump}
      >
        <Image src={advert.Image} style={StyleSheet.absoluteFill} onError={skip} />
      </PressView>
      <PressView style={[styles.skip, { marginTop: top }]} onPress={skip}>
        <Text style={styles.skipText}>{Math.max(secondsLeft, 0)} 关闭</Text>
      </PressView>
      {!!advert.Goto && (
        <PressView style={styles.bar} onPress={jump}>
          <Text style={styles.barText}>點擊跳轉至詳情頁面或第三方應用</Text>
        </PressView>
      )}
    </Modal>
  );
}

const floating = { position: 'absolute', alignItems: 'center', justifyContent: 'center' } as const;

const styles = scaleStyle({
  skip: { ...floating, top: 20, right: 20, width: 144, height: 66, borderRadius: 38, backgroundColor: '#D53D3C' },
  skipText: { fontSize: 24, fontWeight: '300', color: '$White' },
  bar: {
    ...floating,
    bottom: '10%',
    left: '10%',
    width: '80%',
    height: 88,
    borderWidth: 3,
    borderColor: '$White',
    borderRadius: 60,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  barText: { fontSize: 28, color: '$White' },
});
