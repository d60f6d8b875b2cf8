import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Empty, FlatList, Icon, PageView, PressView } from '#/components';
import { CardMicroNews } from '#/features/contentCards';
import { type PageRequest, useInfinityList, useRequest } from '#/loading';
import { useParams, useStackNavigation } from '#/navigation';
import { getItems } from '#/net/endpoints/items';
import { expectSuccess } from '#/net/returnCodes';
import { useIsShopLogin } from '#/store/logins';
import { useUserInfo } from '#/store/selectors';
import { useAppSelector } from '#/store/store';
import { scaleStyle, themeMap } from '#/theme';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import { quietly } from '#/utils/notices';
import { getAccount } from './getAccount';
import { HeadlineProfile } from './headlines/HeadlineProfile';

/** A back button for pages without a title bar; it stays in place while the page scrolls. */
function FloatingBack() {
  const navigation = useStackNavigation();
  const { top } = useSafeAreaInsets();
  return (
    <PressView isBack accessibilityLabel="返回" hitSlop={10} style={[styles.back, { top }]} onPress={navigation.goBack}>
      <Icon name="back" size={22} color={themeMap.$White} />
    </PressView>
  );
}

async function getWorks(id: number, { query: { pageNo, pageSize } }: PageRequest) {
  const Conditions = { SortType: 1, CategoryType: 1, UserIDs: [id] };
  return expectSuccess(await getItems({ body: { Offset: pageNo, Limit: pageSize, Conditions } })).List;
}

export default function MicroNewsSelfScreen() {
  const { ItemInfo: given } = useParams('microNewsSelf') ?? {};
  const id = Number(given?.ID) || 0;
  const isMe = useUserInfo().ID === id;
  const account = useRequest(() => getAccount(id, isMe), { key: [id, isMe], enabled: !!id });
  // The account is reloaded after the user's changes, whose success an error would cover.
  const reloadAccount = () => void quietly(account.reload);
  // The account's counts include the user's own follow and likes, so they are reloaded when these or the login change.
  const isShopLogin = useIsShopLogin();
  const marks = useAppSelector(({ marksReducer }) => marksReducer);
  useUpdateEffect(reloadAccount, [isShopLogin, marks]);
  const works = useInfinityList((page) => getWorks(id, page), { key: id, enabled: !!id, keyOf: ({ ID }) => ID });

  function refresh() {
    works.refresh();
    account.refresh();
  }

  function removeWork(gone: number) {
    works.removeRows(({ ID }) => ID === gone);
    reloadAccount();
  }

  function showBackground(Background: string) {
    account.update((value) => ({ ...value, Background }));
    // `update` does nothing if the account has not loaded.
    reloadAccount();
  }

  return (
    <PageView isWhite headerHide headerObj={{ barStyle: 'light-content' }}>
      <FlatList
        {...works.listProps}
        keepsPlace
        onRefresh={refresh}
        ListHeaderComponent={
          <HeadlineProfile
            // The name and portrait given by the route stay on show, even if the loaded ones differ.
            author={{ ...account.value, ...given, ID: id }}
            isMe={isMe}
            isLoading={account.isLoading && !account.value}
            onBackgroundChanged={showBackground}
          />
        }
        ListEmptyComponent={<Empty style={styles.empty} />}
        renderItem={({ item }) => <CardMicroNews dataItem={item} onDeleted={() => removeWork(item.ID)} />}
      />
      <FloatingBack />
    </PageView>
  );
}

const styles = scaleStyle({
  empty: { minHeight: 520 },
  back: {
    position: 'absolute',
    left: 20,
    width: 72,
    height: 72,
    marginTop: 10,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 36,
    backgroundColor: 'rgba(0, 0, 0, 0.35)',
  },
});
