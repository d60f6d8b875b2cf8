import { Text, View } from 'react-native';
import { FlatList, HeaderTabs, Icon, Image, PageView, PressView, TabPager } from '#/components';
import { LIVE_STATUS } from '#/features/liveRoom';
import { useInfinityList } from '#/loading';
import type { LiveKind, LivePlayerRoom } from '#/net/contract/liveRooms';
import { getLive } from '#/net/endpoints/live';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { askToDeleteNotice, formatLiveTime, KINDS } from './lives';
import { tapsOf } from './records/recordTaps';

const { $BlackS, $LiveLiving, $LiveNotice, $LiveRecord, $Primary, $White } = themeMap;
const { notice, living, ended, replay, resting } = LIVE_STATUS;

type Look = Record<'badge' | 'badgeColor' | 'button' | 'buttonColor' | 'textColor', string>;

const LOOKS: Partial<Record<number, Look>> = {
  [notice]: { badge: '預告', badgeColor: $LiveNotice, button: '開始直播', buttonColor: $White, textColor: '#5FB855' },
  [living]: { badge: '直播', badgeColor: $LiveLiving, button: '繼續直播', buttonColor: $Primary, textColor: $White },
  [ended]: { badge: '結束', badgeColor: $LiveRecord, button: '直播結束', buttonColor: $White, textColor: $BlackS },
  [replay]: { badge: '回放', badgeColor: $LiveRecord, button: '點擊回放', buttonColor: $White, textColor: '#535354' },
  [resting]: { badge: '休息中', badgeColor: $LiveRecord, button: '繼續直播', buttonColor: $Primary, textColor: $White },
};

interface LiveRecordCardProps {
  item: LivePlayerRoom;
  kind: LiveKind;
  onDeleted: () => void;
}

function LiveRecordCard({ item, kind, onDeleted }: LiveRecordCardProps) {
  const { id, status, theme, imageUrl, predictTime, beginTime } = item;
  const look = LOOKS[status];
  const { onInfo, onButton } = tapsOf(item, kind, onDeleted);
  const isNotice = status === notice;
  const time = isNotice ? `预告时间 ${formatLiveTime(predictTime)}` : `直播时间 ${formatLiveTime(beginTime)}`;

  return (
    <View role="group" accessibilityLabel={theme} style={styles.card}>
      <View style={styles.left}>
        <PressView bounce={false} disable={!onInfo} style={styles.info} onPress={onInfo}>
          <Image src={imageUrl} style={styles.cover} />
          {look && <Text style={[styles.badge, { backgroundColor: look.badgeColor }]}>{look.badge}</Text>}
          <View style={styles.words}>
            <Text numberOfLines={2} style={[styles.theme, isNotice && styles.besideDelete]}>
              {theme}
            </Text>
            {look && <Text style={styles.time}>{time}</Text>}
          </View>
        </PressView>
        {isNotice && (
          <PressView
            accessibilityLabel="刪除預告"
            style={styles.delete}
            onPress={() => askToDeleteNotice(id, onDeleted)}
          >
            <Icon name="delete" size={scalePx(40)} color={themeMap.$BlackXL} />
          </PressView>
        )}
      </View>
      {/* The button of an ended live is only a label. */}
      {look && (onButton || status === ended) && (
        <PressView
          disable={!onButton}
          style={[styles.button, { backgroundColor: look.buttonColor }]}
          onPress={onButton}
        >
          <Text style={[styles.buttonText, { color: look.textColor }]}>{look.button}</Text>
        </PressView>
      )}
    </View>
  );
}

function RecordList({ kind }: { kind: LiveKind }) {
  const records = useInfinityList(
    async ({ query }) => {
      const { data = [], count = 0 } = await getLive({ query: { ...query, kind } });
      return { rows: data, total: count };
    },
    { keyOf: ({ id }) => id },
  );
  function removeDeleted(id: number) {
    records.removeRows((live) => live.id === id);
    void records.reload();
  }
  return (
    <FlatList
      {...records.listProps}
      renderItem={({ item }) => <LiveRecordCard item={item} kind={kind} onDeleted={() => removeDeleted(item.id)} />}
    />
  );
}

const TABS = KINDS.map(({ kind, label }) => ({ title: label, page: <RecordList kind={kind} /> }));

export default function LiveRecordListScreen() {
  return (
    <PageView headerHide reachesEdge={false}>
      <TabPager loadsAll tabs={TABS} renderBar={(bar) => <HeaderTabs {...bar} />} />
    </PageView>
  );
}

const styles = scaleStyle({
  card: { minHeight: 180, flexDirection: 'row', gap: 10, marginTop: 20, marginHorizontal: 20 },
  left: { flex: 1 },
  info: { flex: 1, flexDirection: 'row', overflow: 'hidden', borderRadius: 12, backgroundColor: '$White' },
  cover: { width: 180, height: 180 },
  badge: {
    position: 'absolute',
    paddingHorizontal: 12,
    borderBottomRightRadius: 12,
    fontSize: 20,
    lineHeight: 36,
    color: '$White',
  },
  words: { flex: 1, justifyContent: 'space-between', padding: 20 },
  theme: { fontSize: 28, lineHeight: 40, color: '$BlackS' },
  besideDelete: { marginRight: 48 },
  time: { fontSize: 22, color: '$BlackL' },
  delete: { position: 'absolute', right: 0, padding: 20 },
  button: { width: 110, alignItems: 'center', justifyContent: 'center', borderRadius: 12 },
  // The width breaks the button's label after two characters.
  buttonText: { width: 72, textAlign: 'center', fontSize: 28, lineHeight: 38 },
});
