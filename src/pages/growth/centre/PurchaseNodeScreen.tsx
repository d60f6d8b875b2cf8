import { useRef, useState } from 'react';
import { View } from 'react-native';
import { Alert, LinearGradientButton, PageView, TabPager, type TabPagerHandle } from '#/components';
import { useScanner } from '#/features/invitation';
import { useStackNavigation } from '#/navigation';
import { useUserInfo } from '#/store/selectors';
import { scaleStyle } from '#/theme';
import { Arrow } from './Arrow';
import { OfferPage } from './OfferPage';
import { type Offer, OFFERS } from './offers';

/** The two kinds of operation centre, side by side. */
export default function PurchaseNodeScreen() {
  const navigation = useStackNavigation();
  const scan = useScanner();
  const inviterCode = useUserInfo().RecommendInviteCode;
  const pager = useRef<TabPagerHandle>(null);
  const [index, setIndex] = useState(0);

  function handlePurchase(kind: Offer['kind']) {
    if (inviterCode) return navigation.navigate('CenterReservation', { kind });
    // The scanner binds an invite code; the settings have no row for it.
    Alert.alert('溫馨提示', '請先去個人設置綁定邀請碼', [
      { text: '取消', style: 'cancel' },
      { text: '確定', onPress: scan },
    ]);
  }

  const serviceButton = (
    <LinearGradientButton
      text="專屬客服"
      boxStyle={styles.service}
      buttonTextStyle={styles.serviceText}
      onPress={() => navigation.navigate('customerService')}
    />
  );
  return (
    <PageView isWhite headerObj={{ rightComponent: serviceButton }}>
      <View style={styles.body}>
        <Arrow direction="left" disable={index === 0} onPress={() => pager.current?.goToPage(index - 1)} />
        <View style={styles.pages}>
          <TabPager
            ref={pager}
            loadsAll
            tabs={OFFERS.map((offer) => ({
              title: offer.title,
              page: <OfferPage offer={offer} onPurchase={() => handlePurchase(offer.kind)} />,
            }))}
            onTabChange={setIndex}
            renderBar={() => null}
          />
        </View>
        <Arrow
          direction="right"
          disable={index === OFFERS.length - 1}
          onPress={() => pager.current?.goToPage(index + 1)}
        />
      </View>
    </PageView>
  );
}

const styles = scaleStyle({
  body: { flex: 1, flexDirection: 'row' },
  pages: { flex: 1 },
  service: { height: 52, paddingHorizontal: 20 },
  serviceText: { fontSize: 24 },
});
