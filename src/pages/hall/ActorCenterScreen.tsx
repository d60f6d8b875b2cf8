import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import placeholder from '#/assets/pictures/defaultAvatar.svg';
import { FlatList, Image, PageView, PressView, statusOf } from '#/components';
import { useRequest } from '#/loading';
import { useStackNavigation } from '#/navigation';
import type { StarRecord } from '#/net/contract/hall';
import * as older from '#/net/endpoints/older/hall';
import { expectSuccess } from '#/net/returnCodes';
import { scaleStyle } from '#/theme';
import { resizeImg50 } from '#/utils/files/resizedImages';
import { rowsWith } from '#/utils/lists';
import { profileOf } from './artistes/profile';

function StarCard({ item }: { item: StarRecord }) {
  const navigation = useStackNavigation();
  const { portrait } = profileOf(item);
  return (
    <PressView style={styles.card} onPress={() => navigation.push('actorDetail', { item })}>
      <Image src={portrait ? resizeImg50(portrait) : placeholder} style={styles.photo} />
      <Text numberOfLines={1} style={styles.starName}>
        {item.Name}
      </Text>
      <Text numberOfLines={1} style={styles.english}>
        {item.EnName}
      </Text>
    </PressView>
  );
}

const ONE_PAGE = { Offset: 1, Limit: 100 };

async function fetchCategories() {
  const { Data } = expectSuccess(await older.getStarCategory(ONE_PAGE));
  const categories = rowsWith(Data, 'ID');
  // Without a value, the page says that it is empty.
  return categories.length ? categories : undefined;
}

export default function ActorCenterScreen() {
  const categories = useRequest(fetchCategories);
  const [chosenID, setChosenID] = useState<number>();
  const shownID = chosenID ?? categories.value?.[0]?.ID;
  return (
    <PageView statusObj={statusOf(categories)}>
      <View style={styles.columns}>
        <View style={styles.menu}>
          <ScrollView role="tablist" showsVerticalScrollIndicator={false}>
            {categories.value?.map(({ ID, Name }) => (
              <PressView
                key={ID}
                bounce={false}
                accessibilityRole="tab"
                aria-selected={ID === shownID}
                style={[styles.category, ID === shownID && styles.chosen]}
                onPress={() => setChosenID(ID)}
              >
                <Text numberOfLines={2} style={[styles.categoryName, ID === shownID && styles.chosenName]}>
                  {Name || '未命名'}
                </Text>
              </PressView>
            ))}
          </ScrollView>
        </View>
        {shownID !== undefined && <Stars ID={shownID} />}
      </View>
    </PageView>
  );
}

function Stars({ ID }: { ID: number }) {
  const { value, isLoading, hasFailed, reload } = useRequest(
    () => older.getStarList({ Conditions: { StarCategories: [{ ID }], status: 1 }, ...ONE_PAGE }).then(expectSuccess),
    { key: ID },
  );
  return (
    <FlatList
      data={value?.Data}
      numColumns={3}
      isLoading={isLoading}
      hasFailed={hasFailed}
      onRetry={reload}
      ListFooterComponent={null}
      renderItem={({ item }) => <StarCard item={item} />}
    />
  );
}

const styles = scaleStyle({
  columns: { flex: 1, flexDirection: 'row' },
  menu: { width: 143, backgroundColor: '$White' },
  category: {
    height: 100,
    justifyContent: 'center',
    borderLeftWidth: 4,
    borderLeftColor: 'transparent',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '$Divider',
  },
  chosen: { borderLeftColor: '$Primary', borderBottomWidth: 0, backgroundColor: '$PageBg' },
  categoryName: { fontSize: 26, textAlign: 'center', color: '$BlackL' },
  chosenName: { color: '$Primary' },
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
  starName: { marginTop: 10, fontSize: 26, fontWeight: 'bold', textAlign: 'center', color: '#1f1f1f' },
  english: { fontSize: 20, textAlign: 'center', color: '#f88559' },
});
