import { ScrollView, Text, View } from 'react-native';
import { Image, LinearGradientButton, LinearGradientItem } from '#/components';
import { moderateScale, scaleStyle } from '#/theme';
import type { Offer } from './offers';

export const OfferPage = ({ offer, onPurchase }: { offer: Offer; onPurchase: () => void }) => (
  <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
    <Image src={offer.picture} resizeMode="contain" style={[styles.picture, { height: moderateScale(250) }]} />
    <LinearGradientItem style={styles.card}>
      <Text accessibilityRole="header" style={styles.title}>
        {offer.title}
      </Text>
      <View style={styles.income}>
        <Text style={styles.heading}>收益</Text>
        <View style={styles.rule}>
          <View style={styles.dashes} />
        </View>
        {offer.details.map((detail) => (
          <Text key={detail} style={styles.detail}>
            · {detail}
          </Text>
        ))}
      </View>
      <LinearGradientButton
        text="立即預約"
        boxStyle={styles.button}
        buttonTextStyle={styles.label}
        onPress={onPurchase}
      />
    </LinearGradientItem>
  </ScrollView>
);

const styles = scaleStyle({
  // Without horizontal padding, the edge of the next page's card would be visible beside this one.
  page: { gap: 32, paddingTop: 24, paddingBottom: 48, paddingHorizontal: 4 },
  picture: { width: '100%' },
  card: { gap: 28, padding: 24 },
  title: { fontSize: 36, fontWeight: 'bold', textAlign: 'center', color: '$BlackS' },
  income: { gap: 16, padding: 20, borderRadius: 12, backgroundColor: 'rgba(255, 255, 255, 0.6)' },
  heading: { fontSize: 30, fontWeight: 'bold', color: '$BlackS' },
  // A dashed line. Phones draw dashes only around a whole box, so all but its upper edge is clipped.
  rule: { height: 1, overflow: 'hidden' },
  dashes: { height: 4, borderWidth: 1, borderStyle: 'dashed', borderColor: '#BFA78F' },
  detail: { fontSize: 26, lineHeight: 38, color: '$BlackM' },
  button: { height: 84, borderRadius: 42 },
  label: { fontSize: 32 },
});
