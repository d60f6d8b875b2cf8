import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { Image, PageView, PressView, statusOf, Toast } from '#/components';
import { addressOf, type RenewalPeriod, RenewalSheet } from '#/features/cloudFiles';
import { useRequest } from '#/loading';
import { useParams, useStackNavigation } from '#/navigation';
import { attempt } from '#/net/attempt';
import { deleteMyCloudShare, getMyCloudShareById, updateMyCloudShare } from '#/net/endpoints/cloud';
import { expectSuccess } from '#/net/returnCodes';
import { scaleStyle, themeMap } from '#/theme';
import { getFileSize } from '#/utils/figures/counts';
import { copyWithToast } from '#/utils/text/copyWithToast';
import { formatDate } from '#/utils/time/dates';
import { calcExpireTime, DAY, nowInSeconds } from '#/utils/time/time';
import { ShareButtons } from './ShareButtons';

const copy = (text: string | undefined) =>
  text ? copyWithToast(text, '復制成功') : Toast.showError('沒有可以復制的東西');

/** A share with its counts, expiry and code. */
export default function CloudShareDetailScreen() {
  const navigation = useStackNavigation();
  const { id, onChanged } = useParams('cloudShareDetail');
  const ID = Number(id);
  const [isSheetOpen, setSheetOpen] = useState(false);
  const [period, setPeriod] = useState<RenewalPeriod>();
  const request = useRequest(async () => (await getMyCloudShareById({ body: { ID } })).Data, { key: ID });
  const share = request.value;

  if (!share) return <PageView statusObj={statusOf(request)} />;

  const handleRenewal = () => {
    if (share.ExpireTime - nowInSeconds() >= 365 * DAY) Toast.showWarn('抱歉，不支持超過一年保存時間的文件續期');
    else setSheetOpen(true);
  };
  const renew = async (days: number) => {
    // The new period of an expired share begins now.
    const ExpireTime = Math.max(share.ExpireTime, nowInSeconds()) + days * DAY;
    const send = () => updateMyCloudShare({ body: { ID, ExpireTime }, showError: false }).then(expectSuccess);
    const done = await Toast.showLoadingWhile(() => attempt(send, '續期失敗，請稍後再試'));
    if (!done) return;
    Toast.showSuccess(`成功续期${days}天`);
    onChanged?.(ExpireTime);
    request.update((former) => ({ ...former, ExpireTime }));
    await request.reload();
  };
  const cancel = async () => {
    const send = () => deleteMyCloudShare({ body: { IDs: [ID] }, showError: false }).then(expectSuccess);
    const done = await Toast.showLoadingWhile(() => attempt(send, '取消分享失敗，請稍後再試'));
    if (!done) return;
    Toast.showSuccess('取消分享成功');
    // Without an expiry time, the list removes the share.
    onChanged?.();
    if (navigation.isFocused()) navigation.popTo('cloudShare');
  };

  const { NetworkDiskFile: file, CreateAt, ExpireTime, SharePassword, BrowseCount, DownloadCount } = share;
  return (
    <PageView headerObj={{ backgroundColor: themeMap.$PageBg }}>
      <ScrollView contentContainerStyle={styles.page}>
        <View style={styles.card}>
          {!!file?.Thumbnail && <Image src={file.Thumbnail} resizeMode="contain" style={styles.picture} />}
          <Text style={styles.name}>{file?.Name}</Text>
          <Text style={styles.note}>
            {`分享於 ${formatDate(CreateAt, 'YYYY-MM-DD HH:mm')} ${getFileSize(file?.Size ?? 0) ?? ''}`}
          </Text>
          <View style={styles.counts}>
            <Count label="瀏覽" value={BrowseCount} />
            <Count label="下載" value={DownloadCount} />
            {/* The service does not count these. */}
            <Count label="保存" />
          </View>
        </View>
        <View style={styles.card}>
          <Fact label="有效期" value={calcExpireTime(ExpireTime)} action="續期" onPress={handleRenewal} />
          <Fact label="提取碼" value={SharePassword} action="復制" onPress={() => copy(SharePassword)} />
        </View>
      </ScrollView>
      <ShareButtons
        onCancel={cancel}
        onCopy={() => copy(SharePassword && `${addressOf({ ID, ExpireTime })} 提取码：${SharePassword}`)}
      />
      <RenewalSheet
        isVisible={isSheetOpen}
        chosen={period}
        onChoose={setPeriod}
        onClose={() => setSheetOpen(false)}
        onConfirm={() => {
          if (!period) return;
          setSheetOpen(false);
          renew(Number(period));
        }}
      />
    </PageView>
  );
}

const Count = ({ label, value = 0 }: { label: string; value?: number }) => (
  <View style={styles.count}>
    <Text style={styles.number}>{value}</Text>
    <Text style={styles.note}>{label}</Text>
  </View>
);

interface FactProps {
  label: string;
  value: string;
  action: string;
  onPress: () => void;
}

const Fact = ({ label, value, action, onPress }: FactProps) => (
  <View style={styles.fact}>
    <View style={styles.texts}>
      <Text style={styles.note}>{label}</Text>
      <Text style={styles.value}>{value}</Text>
    </View>
    <PressView hitSlop={12} onPress={onPress}>
      <Text style={styles.action}>{action}</Text>
    </PressView>
  </View>
);

const styles = scaleStyle({
  page: { gap: 24, padding: 24 },
  card: { gap: 20, padding: 30, borderRadius: 20, backgroundColor: '$White' },
  picture: { alignSelf: 'center', width: 420, height: 280, borderRadius: 12 },
  name: { fontSize: 32, fontWeight: '600', textAlign: 'center', color: '#333' },
  note: { fontSize: 24, textAlign: 'center', color: '#999' },
  counts: { flexDirection: 'row', paddingTop: 10 },
  count: { flex: 1, gap: 6 },
  number: { fontSize: 34, fontWeight: '600', textAlign: 'center', color: '#333' },
  fact: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  texts: { alignItems: 'flex-start', gap: 6 },
  value: { fontSize: 30, color: '#333' },
  action: { fontSize: 28, color: '#2695ff' },
});
