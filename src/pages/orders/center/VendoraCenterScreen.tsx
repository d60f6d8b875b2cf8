import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { cardStyles, GuideItem, PageView, RefreshControl, TitledCard } from '#/components';
import { useFreshAccount } from '#/features/account';
import { useRefreshing } from '#/loading';
import { useStackNavigation } from '#/navigation';
import type { PictureSource } from '#/platform/views/Picture';
import { scalePx, scaleStyle } from '#/theme';
import { ORDER_TABS } from '../order/states';
import addresses from './addresses.svg';
import completed from './completed.svg';
import toPay from './toPay.svg';
import toReceive from './toReceive.svg';
import toSend from './toSend.svg';
import { VendoraCenterHeader } from './VendoraCenterHeader';

/** Links to the user's orders and addresses in the mall. Without a login, they all open the login screen. */
export default function VendoraCenterScreen() {
  const navigation = useStackNavigation();
  const { bottom } = useSafeAreaInsets();
  const { refreshing, refresh } = useRefreshing(useFreshAccount());

  const tile = (content: string, source: PictureSource, onPress: () => void) => (
    <GuideItem
      content={content}
      contentColor="#666"
      source={source}
      scale={26}
      style={cardStyles.tile}
      onPress={onPress}
    />
  );
  const openOrders = (initialPage: number) => navigation.navigate('userOrder', { initialPage });
  const ordersTile = (title: string, source: PictureSource) =>
    tile(title, source, () => openOrders(ORDER_TABS.indexOf(title)));

  return (
    <PageView headerHide headerObj={{ barStyle: 'light-content' }}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        refreshControl={<RefreshControl refreshing={refreshing} onRefresh={refresh} />}
      >
        <VendoraCenterHeader />
        <View style={[styles.cards, { paddingBottom: bottom }]}>
          <TitledCard title="我的訂單" link={{ text: '全部訂單', onPress: () => openOrders(0) }}>
            <View style={cardStyles.tiles}>
              {ordersTile('待付款', toPay)}
              {ordersTile('待發貨', toSend)}
              {ordersTile('待收貨', toReceive)}
              {ordersTile('已完成', completed)}
            </View>
          </TitledCard>
          <TitledCard title="更多服務">
            <View style={cardStyles.tiles}>
              {tile('地址管理', addresses, () => navigation.navigate('selfProductAddress'))}
            </View>
          </TitledCard>
        </View>
      </ScrollView>
    </PageView>
  );
}

const styles = scaleStyle({ cards: { marginTop: -scalePx(20) } });
