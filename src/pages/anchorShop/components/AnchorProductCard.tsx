import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { EarningsTag, OfferCard, offerOf } from '#/features/products';
import { scaleStyle } from '#/theme';

/** A product card for anchors: shows their commission; `children` are its buttons. */
export const AnchorProductCard = ({ children, ...card }: ComponentProps<typeof OfferCard>) => (
  <OfferCard {...card}>
    {children && <View style={styles.buttons}>{children}</View>}
    <EarningsTag award={offerOf(card.item).award} takesTaps={!!card.onPress} style={styles.earnings} />
  </OfferCard>
);

const styles = scaleStyle({
  buttons: { flexDirection: 'row', gap: 30 },
  earnings: { alignSelf: 'flex-end' },
});
