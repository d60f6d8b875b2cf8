import { useIsFocused } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FlatList, PageView, PressView, Toast } from '#/components';
import { type CreateDraft, deleteVideoFiles, getCreateDraft, removeDrafts, videosOf } from '#/features/publishing';
import { useRequest } from '#/loading';
import { useStackNavigation } from '#/navigation';
import { useUserInfo } from '#/store/selectors';
import { scaleStyle } from '#/theme';
import { DraftRow } from './DraftRow';

/** Keeps the visible order of the drafts, so that a draft does not move when it is saved again. */
function keepPlaces(drafts: CreateDraft[], shown: CreateDraft[]) {
  // A new draft is at -1, and so comes first.
  const placeOf = ({ createTime }: CreateDraft) => shown.findIndex((draft) => draft.createTime === createTime);
  return [...drafts].sort((a, b) => placeOf(a) - placeOf(b));
}

/** The editors by category of draft, except that for lives, which accepts no other drafts. */
const EDITORS = { 1: 'microNewsCreate', 2: 'MicroNewsAndVideoCreate', 3: 'MicroVideoCreate' } as const;
const LIVE = 4;

/** The user's drafts, which are stored on this device. */
export default function DraftBoxScreen() {
  const navigation = useStackNavigation();
  const { bottom } = useSafeAreaInsets();
  const userID = useUserInfo().ID ?? 0;
  const shown = useRef<CreateDraft[]>([]);
  async function load() {
    shown.current = keepPlaces(await getCreateDraft(userID), shown.current);
    return shown.current;
  }
  const drafts = useRequest(load, { key: userID, enabled: useIsFocused() });
  /** The creation times of the selected drafts; undefined unless the list is in edit mode. */
  const [checked, setChecked] = useState<number[]>();
  const list = drafts.value ?? [];
  const isAllChecked = !!checked && list.every(({ createTime }) => checked.includes(createTime));

  const chooseOne = ({ createTime }: CreateDraft) =>
    setChecked((before = []) =>
      before.includes(createTime) ? before.filter((time) => time !== createTime) : [...before, createTime],
    );
  function open(draft: CreateDraft) {
    // Needed for lives; the other editors delete a published draft themselves.
    const common = { isFromDraft: true, publishCallback: () => void removeDrafts(userID, [draft.createTime]) };
    if (draft.category === LIVE) navigation.push('liveCreate', { ...common, draftInfo: draft });
    else navigation.push(EDITORS[draft.category], { ...common, draftInfo: draft });
  }
  async function delDraft() {
    if (!checked?.length) return;
    const gone = list.filter(({ createTime }) => checked.includes(createTime));
    if (!(await removeDrafts(userID, checked))) return Toast.showError('刪除失敗，請稍後再試');
    deleteVideoFiles(userID, gone.flatMap(videosOf));
    setChecked(gone.length === list.length ? undefined : []);
    drafts.reload();
  }

  return (
    <PageView
      isWhite
      reachesEdge={!!checked}
      headerObj={{
        rightComponent: {
          text: checked ? '取消' : '管理',
          style: [!list.length && styles.grey, checked && styles.red],
          onPress: () => list.length > 0 && setChecked(checked ? undefined : []),
        },
      }}
    >
      <FlatList
        data={list}
        isLoading={drafts.isLoading && !drafts.value}
        hasFailed={drafts.hasFailed}
        onRetry={drafts.reload}
        keyExtractor={({ createTime }) => String(createTime)}
        renderItem={({ item }) => (
          <DraftRow
            draft={item}
            isChecked={checked?.includes(item.createTime)}
            onPress={() => (checked ? chooseOne(item) : open(item))}
          />
        )}
      />
      {checked && (
        <View style={[styles.bar, { paddingBottom: bottom }]}>
          <PressView
            style={styles.button}
            onPress={() => setChecked(isAllChecked ? [] : list.map(({ createTime }) => createTime))}
          >
            <Text style={styles.action}>{isAllChecked ? '取消全選' : '全選'}</Text>
          </PressView>
          <PressView style={styles.button} onPress={delDraft}>
            <Text style={[styles.action, styles.pale, checked.length > 0 && styles.deletion]}>刪除</Text>
          </PressView>
        </View>
      )}
    </PageView>
  );
}

const styles = scaleStyle({
  action: { fontSize: 30, color: '$BlackS' },
  grey: { color: '#CACACA' },
  red: { color: '$Primary' },
  pale: { color: '#F79FA0' },
  deletion: { color: '#EF4142' },
  bar: { flexDirection: 'row', borderTopWidth: 1, borderTopColor: '$Divider', backgroundColor: '$White' },
  button: { flex: 1, height: 96, alignItems: 'center', justifyContent: 'center' },
});
