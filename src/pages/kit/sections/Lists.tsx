import { useState } from 'react';
import { Text, View } from 'react-native';
import {
  BillItem,
  BillPanel,
  Divider,
  Empty,
  FlatList,
  FlatListPro,
  Image,
  LetterList,
  ListAccountDetail,
  ListFooter,
  LoadMoreView,
  SectionList,
  SwipeRow,
  TabBarSpace,
} from '#/components';
import { buildConfig } from '#/config/buildConfig';
import type { PageRequest } from '#/loading';
import { pause } from '#/platform/pause';
import { scalePx, scaleStyle, themeMap, windowHeight } from '#/theme';
import { processData } from '#/utils/text/pinyin';
import { Example, Tries } from '../components/Example';

const lists = {
  FlatListPro: Paged,
  FlatList: Long,
  SectionList: Grouped,
  LetterList: Lettered,
  FlatListEmpty: Nothing,
  extraData: ChangedInPlace,
  Parts,
};
type ListName = keyof typeof lists;
const names = Object.keys(lists) as ListName[];

export default function Lists() {
  const [name, setName] = useState<ListName>('FlatListPro');
  const List = lists[name];
  return (
    <>
      <TabBarSpace
        style={styles.tabs}
        tabs={names}
        activeTab={names.indexOf(name)}
        goToPage={(index) => setName(names[index]!)}
      />
      <Divider height={20} />
      <List />
    </>
  );
}

const manyRows = Array.from({ length: 2000 }, (_, row) => row + 1);

/** A fake service with 25 rows. */
async function fetchRows({ query: { pageNo, pageSize } }: PageRequest) {
  await pause(300);
  return manyRows.slice(0, 25).slice((pageNo - 1) * pageSize, pageNo * pageSize);
}

function Paged() {
  const [fetches, setFetches] = useState<number[]>([]);
  return (
    <Example isWide title="FlatListPro" answer={`pages ${fetches.join(' ')}`}>
      <View style={frame}>
        <FlatListPro
          keyOf={(number: number) => number}
          fetchRequest={(request) => {
            setFetches((before) => [...before, request.query.pageNo]);
            return fetchRows(request);
          }}
          renderItem={({ item }) => <Row number={item} />}
        />
      </View>
    </Example>
  );
}

function Long() {
  return (
    <Example isWide title="FlatList, 2,000 rows">
      <View style={frame}>
        <FlatList
          data={manyRows}
          ListHeaderComponent={
            <>
              <Text style={styles.heading}>這一行會捲走</Text>
              <Text style={[styles.heading, styles.sticky]}>這一行留在頂端</Text>
            </>
          }
          stickyHeaderIndicesPro={[1]}
          renderItem={({ item }) => (
            <View style={item % 7 === 0 && styles.tallRow}>
              <Row number={item} />
            </View>
          )}
        />
      </View>
    </Example>
  );
}

const sections = ['香港', '澳門', '台灣'].map((title) => ({ title, data: manyRows.slice(0, 6) }));

function Grouped() {
  return (
    <Example isWide title="SectionList">
      <View style={frame}>
        <SectionList
          sections={sections}
          renderSectionHeader={({ section }) => <Text style={styles.heading}>{section.title}</Text>}
          renderItem={({ item }) => <Row number={item} />}
        />
      </View>
    </Example>
  );
}

const CITY_HEIGHT = 96;

const cities = processData(
  ['香港', '澳門', '台北', '高雄', '深圳', '廣州', '上海', '北京', '倫敦'].map((title) => ({ title })),
);

function Lettered() {
  return (
    <Example isWide title="LetterList">
      <View style={frame}>
        <LetterList
          sections={cities}
          rowHeight={scalePx(CITY_HEIGHT)}
          keyExtractor={({ title }) => title}
          renderItem={({ title }) => <Text style={styles.city}>{title}</Text>}
        />
      </View>
    </Example>
  );
}

const counted = { number: 1 };
const countedRows = [counted];

function ChangedInPlace() {
  const [changes, setChanges] = useState(0);
  function change() {
    counted.number += 1;
    setChanges(changes + 1);
  }
  return (
    <Example isWide title="FlatList, a row changed in place">
      <Tries tries={{ change }} />
      <FlatList data={countedRows} extraData={changes} renderItem={({ item }) => <Row number={item.number} />} />
    </Example>
  );
}

function Nothing() {
  return (
    <Example isWide title="FlatList, empty">
      <View style={frame}>
        <FlatList data={[]} />
      </View>
    </Example>
  );
}

const BILLS = [
  { title: '推薦獎勵', time: '2026-12-24 18:30:05', amount: '+128.00' },
  { title: '解鎖劇集', time: '2026-12-23 09:12:40', amount: '-6.00' },
];

function Parts() {
  return (
    <>
      <Example title="LoadMoreView">
        <LoadMoreView />
        <LoadMoreView isNotMore />
        <LoadMoreView isNotMore text="已加載全部消息" />
      </Example>
      <Example title="ListFooter">
        <ListFooter isLoadMore />
        <ListFooter isEnd />
      </Example>
      <Example isWide title="BillPanel, ListAccountDetail, BillItem">
        <View style={styles.bills}>
          <BillPanel>
            <ListAccountDetail isEnd data={BILLS} renderItem={({ item }) => <BillItem {...item} />} />
          </BillPanel>
        </View>
      </Example>
      <Example isWide title="SwipeRow">
        <SwipeRow actionWidth={90} actions={[{ text: '刪除', color: themeMap.$Red, onPress() {} }]}>
          {(accessibility) => (
            <View {...accessibility}>
              <Row number={1} />
            </View>
          )}
        </SwipeRow>
      </Example>
      <Example title="Empty">
        <View style={styles.empty}>
          <Empty text="沒有找到可以播放的資源" showButton />
        </View>
      </Example>
    </>
  );
}

const Row = ({ number }: { number: number }) => (
  <View style={styles.row}>
    <Image src={`${buildConfig.H5_PREFIX}/pictures/landscape/${number % 40}.webp`} style={styles.picture} />
    <View style={styles.texts}>
      <Text numberOfLines={2} style={styles.title}>
        第 {number} 行：山風吹過稻田，夏天就這樣慢慢走遠了
      </Text>
      <Text style={styles.note}>旅行日記 · 3小時前</Text>
    </View>
  </View>
);

const frame = { height: windowHeight * 0.63 };

const styles = scaleStyle({
  tabs: { marginTop: -scalePx(20), marginHorizontal: -scalePx(20) },
  // Makes some rows taller than others, which the list cannot know before it has drawn them.
  tallRow: { paddingBottom: 60 },
  heading: { padding: 24, fontSize: 26, color: '$BlackM', backgroundColor: '$White' },
  city: { height: CITY_HEIGHT, paddingHorizontal: 30, fontSize: 28, lineHeight: CITY_HEIGHT },
  sticky: { backgroundColor: '#FFF3F1', color: '$Primary' },
  row: { flexDirection: 'row', padding: 24, gap: 20, backgroundColor: '$White' },
  picture: { width: 208, height: 136, borderRadius: 10 },
  texts: { flex: 1, justifyContent: 'space-between' },
  title: { fontSize: 28, lineHeight: 40, color: '$BlackS' },
  note: { fontSize: 22, color: '$BlackL' },
  bills: { height: 420 },
  empty: { height: 500, paddingTop: 100 },
});
