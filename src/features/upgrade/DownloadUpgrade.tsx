import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import logo from '#/assets/pictures/logo.svg';
import { alert, Button, Image, Modal } from '#/components';
import { VideoDefaultProgress } from '#/features/player';
import { useNetworkType } from '#/platform/connections/network';
import { device } from '#/platform/device/device';
import { hotUpdate, useHotUpdate } from '#/platform/lifecycle/hotUpdate';
import { killApp } from '#/platform/lifecycle/killApp';
import { reportError } from '#/platform/reportError';
import { dialogColors, moderateScale, themeMap, windowHeight, windowWidth } from '#/theme';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import { openNewRelease } from './appStore';

export interface UpgradeOffer {
  /** List of changes, separated by commas, or by full-width ones. */
  description?: string;
  /** Whether a hot update starts without asking the user. */
  isForceUpgrade?: boolean;
  /** Web page from which Android users download the release. */
  downloadPage?: string;
  version?: string;
}

interface DownloadUpgradeProps extends UpgradeOffer {
  /** Whether this is a hot update; otherwise it is a new release. */
  isPushy: boolean;
  onClose: () => void;
}

export function DownloadUpgrade({ isPushy, onClose, ...offer }: DownloadUpgradeProps) {
  useTroubleAlerts(isPushy);
  const { updateInfo } = useHotUpdate();
  const title = isPushy
    ? `发现热更新 ${updateInfo?.name ? `v${updateInfo.name}` : ''}`
    : `发现新版本 v${offer.version}`;
  return (
    <Modal isVisible accessibilityLabel={title} animationIn="fadeIn" backdropOpacity={0.1} style={styles.space}>
      <View style={styles.card}>
        <Image src={logo} resizeMode="contain" style={styles.logo} />
        <Text style={styles.title}>{title}</Text>
        <Notes text={offer.description} />
        {isPushy ? (
          <HotUpdate isForced={offer.isForceUpgrade} onClose={onClose} />
        ) : (
          <Choice
            onLater={onClose}
            now="立即升級"
            onNow={() => openNewRelease(offer.downloadPage).catch(reportError)}
          />
        )}
      </View>
    </Modal>
  );
}

function Notes({ text }: { text?: string }) {
  if (!text) return null;
  const notes = text.split(text.includes(',') ? ',' : '，');
  return (
    <ScrollView style={styles.notes} contentContainerStyle={styles.list}>
      {notes.map((note, index) => (
        <Text key={index} style={styles.note}>{`${index + 1}. ${note}`}</Text>
      ))}
    </ScrollView>
  );
}

/** Downloads a hot update, then restarts the app. The buttons after the download show until the restart takes effect. */
function HotUpdate({ isForced = false, onClose }: { isForced?: boolean; onClose: () => void }) {
  const [stage, setStage] = useState<'offered' | 'loading' | 'loaded'>(isForced ? 'loading' : 'offered');
  async function finish(isLoaded: boolean) {
    if (isLoaded) {
      setStage('loaded');
      await hotUpdate.switchVersion();
    }
    // After a failure, `useTroubleAlerts` has shown its alert by now, as React draws a change of `hotUpdate` at once.
    onClose();
  }
  const download = () => hotUpdate.downloadUpdate().then(finish);
  const start = useEffectEvent(download);
  useEffect(() => {
    if (isForced) start();
  }, [isForced]);

  function confirm() {
    setStage('loading');
    download();
  }
  function switchLater() {
    hotUpdate.switchVersionLater();
    onClose();
    // An earlier download's error may be left, as `useUpgradeChecks` dismisses only what it has reported.
    hotUpdate.dismissError();
  }

  if (stage === 'offered') return <Choice onLater={onClose} now="立即更新" onNow={confirm} />;
  if (stage === 'loading') return <Progress />;
  return <Choice onLater={switchLater} now="立即重啟" onNow={() => hotUpdate.switchVersion().finally(onClose)} />;
}

function Progress() {
  const { progress } = useHotUpdate();
  const percent = progress?.total ? Math.ceil((progress.received / progress.total) * 100) : 0;
  return (
    <View style={styles.progress}>
      <VideoDefaultProgress
        value={percent}
        maxValue={100}
        height={moderateScale(2)}
        themeColor={themeMap.$Primary}
        style={styles.track}
      />
      <Text style={styles.percent}>{`正在下載中... ${percent}%`}</Text>
    </View>
  );
}

function Choice({ onLater, now, onNow }: { onLater: () => void; now: string; onNow: () => void }) {
  return (
    <View style={styles.buttons}>
      <Button title="下次再說" style={[styles.button, styles.later]} textStyle={styles.buttonText} onPress={onLater} />
      <Button title={now} style={styles.button} textStyle={styles.buttonText} onPress={onNow} />
    </View>
  );
}

/** Shows messages about a failed update or a lost connection while the dialog is open. */
function useTroubleAlerts(isPushy: boolean) {
  const { lastError } = useHotUpdate();
  const isOffline = useNetworkType() === 'none';
  useUpdateEffect(() => {
    const hasUpdateFailed = isPushy && !!lastError;
    if (!hasUpdateFailed && !isOffline) return;
    const message = hasUpdateFailed ? '更新出錯，請重啟應用' : '請檢查妳的網絡';
    const exit = { text: '退出應用', type: 'confirm', onPress: killApp.exit } as const;
    // Apps cannot close themselves on iOS, so the button is missing there.
    const options = [{ text: '關閉提示' }, ...(device.os === 'ios' ? [] : [exit])];
    alert.show({ title: '溫馨提示', message, options });
  }, [isOffline, lastError]);
}

const styles = StyleSheet.create({
  space: { alignItems: 'center' },
  card: {
    width: windowWidth - 120,
    padding: moderateScale(20),
    alignItems: 'center',
    borderRadius: moderateScale(6),
    backgroundColor: '#fff',
  },
  logo: { width: moderateScale(126), height: moderateScale(35) },
  title: {
    marginVertical: moderateScale(12),
    fontSize: moderateScale(16),
    fontWeight: '500',
    color: themeMap.$Primary,
  },
  notes: { alignSelf: 'stretch', flexGrow: 0, maxHeight: windowHeight / 2 },
  list: { gap: moderateScale(4) },
  note: { fontSize: moderateScale(13), lineHeight: moderateScale(19), color: themeMap.$BlackM },
  progress: { alignSelf: 'stretch', marginTop: moderateScale(20), gap: moderateScale(8) },
  track: { backgroundColor: themeMap.$Divider },
  percent: { textAlign: 'center', fontSize: moderateScale(12), color: themeMap.$BlackL },
  buttons: { alignSelf: 'stretch', flexDirection: 'row', marginTop: moderateScale(20), gap: moderateScale(10) },
  button: { flex: 1, height: moderateScale(36), paddingHorizontal: 0, borderRadius: moderateScale(18) },
  later: { backgroundColor: dialogColors.gray1 },
  buttonText: { fontSize: moderateScale(14) },
});
