import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { Button, Icon, Image, PressView, Sheet, Toast } from '#/components';
import type { SelfProduct } from '#/net/contract/mall';
import { scalePx, scaleStyle, themeMap, windowHeight } from '#/theme';
import { handleMoneyConversion } from '#/utils/figures/money';
import { parseArray } from '#/utils/text/json';
import { checkStock, OUT_OF_STOCK } from '../stock';
import { QuantityRow } from './QuantityRow';
import { getSkuResult, initSku, replaceSpace, type SkuAttribute } from './sku';
import { SkuRow } from './SkuRow';

interface ModalSkuProps {
  /** The product; `undefined` while loading. */
  productDetail: SelfProduct | undefined;
  /** Whether the product has a single SKU, so that only the quantity can be chosen. */
  isDefaultSku?: boolean;
  isVisible: boolean;
  confirmText?: string;
  backdropOpacity?: number;
  onClose: () => void;
  /** Called with a SKU that is in stock; the caller closes the sheet. */
  onConfirm: (productId: number, skuId: number, quantity: number) => void;
}

/** The sheet for choosing a product's SKU and quantity. Both are kept while it is closed, the SKU until a reload. */
export function ModalSku({
  productDetail,
  isDefaultSku = false,
  isVisible,
  confirmText = '確 定',
  backdropOpacity,
  onClose,
  onConfirm,
}: ModalSkuProps) {
  const [quantity, setQuantity] = useState(1);
  const { attrs, text, sku: chosen, select } = useSkuSelection(productDetail, isVisible);
  const sku = isDefaultSku ? productDetail?.Skus?.[0] : chosen;

  function confirm() {
    if (!sku) Toast.showWarn(attrs.length ? text : '商品已下架');
    else if (productDetail && checkStock(sku)) onConfirm(productDetail.id, sku.id, quantity);
  }

  return (
    <Sheet
      coverScreen
      isVisible={isVisible}
      backdropOpacity={backdropOpacity}
      accessibilityLabel="選擇規格"
      onClose={onClose}
    >
      <View style={styles.header}>
        <Image src={sku?.image || productDetail?.image || productDetail?.thumbnail} style={styles.picture} />
        <View style={styles.summary}>
          <Text style={styles.price}>HK${handleMoneyConversion({ value: (sku ?? productDetail)?.price ?? 0 })}</Text>
          {!isDefaultSku && attrs.length > 0 && (
            <Text numberOfLines={2} style={styles.prompt}>
              {text}
            </Text>
          )}
        </View>
        <PressView accessibilityLabel="關閉" hitSlop={12} style={styles.close} onPress={onClose}>
          <Icon name="close" size={scalePx(40)} color={themeMap.$BlackL} />
        </PressView>
      </View>
      <ScrollView style={[styles.scroller, { maxHeight: windowHeight / 2 }]} contentContainerStyle={styles.choices}>
        {!isDefaultSku &&
          attrs.map(({ name, values }, index) => (
            <SkuRow key={index} title={replaceSpace(name)} values={values} onToggle={(value) => select(index, value)} />
          ))}
        <QuantityRow quantity={quantity} onChange={setQuantity} />
      </ScrollView>
      <Button
        noEarlyPress
        title={confirmText}
        style={styles.confirm}
        textStyle={styles.confirmText}
        onPress={confirm}
      />
    </Sheet>
  );
}

/** The product's attributes; none if one of them has no values, as no selection could be complete. */
function attributesOf(product: SelfProduct | undefined) {
  const attrs = parseArray<SkuAttribute>(product?.attrs);
  return attrs.every(({ values }) => values) ? attrs : [];
}

/** The selected values and their SKU. The state contains the index of each attribute's selected value, -1 for none. */
function useSkuSelection(product: SelfProduct | undefined, isSelecting: boolean) {
  const [selection, setSelection] = useState({ product, selected: [] as number[] });
  if (selection.product !== product) {
    const isReload = selection.product?.id === product?.id && selection.product?.attrs === product?.attrs;
    setSelection({ product, selected: isSelecting && isReload ? selection.selected : [] });
  }

  const { newAttrs, attrText, newData, newSKUResult } = initSku(attributesOf(product), product?.Skus ?? []);
  const start = { itemInfo: newAttrs, attrText, attrPair: '' };
  const tap = ({ itemInfo: attrs }: typeof start, attrIndex: number, valueIndex: number) =>
    getSkuResult(attrIndex, valueIndex, { attrs, SKUResult: newSKUResult });
  // Taps the selected values anew: those that a reloaded product no longer has in stock are deselected.
  const resultOf = (selected: number[]) =>
    selected.reduce(
      (result, valueIndex, attrIndex) => (valueIndex < 0 ? result : tap(result, attrIndex, valueIndex)),
      start,
    );

  const { itemInfo, attrText: text, attrPair } = resultOf(selection.selected);
  return {
    attrs: itemInfo,
    /** Text with the selected values, or with the attributes that still need one. */
    text: newData.size ? text : OUT_OF_STOCK,
    sku: newData.get(attrPair),
    select: (attrIndex: number, valueIndex: number) =>
      setSelection(({ selected }) => {
        const tapped = tap(resultOf(selected), attrIndex, valueIndex);
        return { product, selected: tapped.itemInfo.map(({ values }) => values.findIndex(({ isActive }) => isActive)) };
      }),
  };
}

const styles = scaleStyle({
  header: { flexDirection: 'row', gap: 24, paddingHorizontal: 24, paddingTop: 30, paddingBottom: 20 },
  picture: { width: 160, height: 160, borderWidth: 1, borderColor: '#ededed', borderRadius: 16 },
  summary: { flex: 1, justifyContent: 'flex-end', gap: 8 },
  price: { fontSize: 48, color: '$Red' },
  prompt: { fontSize: 26, color: '$BlackM' },
  close: { alignSelf: 'flex-start' },
  scroller: { flexGrow: 0 },
  choices: { paddingHorizontal: 24 },
  confirm: { width: 690, marginHorizontal: 30, marginVertical: 20, borderRadius: 44 },
  confirmText: { fontSize: 32 },
});
