export { BannerCard } from './cards/BannerCard';
export { CardButton } from './cards/CardButton';
export { ListItemBest } from './cards/ListItemBest';
export { OfferCard } from './cards/OfferCard';
export { PriceAndBuy, type SaleState } from './cards/PriceAndBuy';
export { ProductCard } from './cards/ProductCard';
export { keyOfProduct, ProductList } from './cards/ProductList';
export { ProductListHdk } from './cards/ProductListHdk';
export { ProductItem } from './cards/ProductItem';
export { Taobao } from './cards/Taobao';
export { type CartChange, changeCart, REMOVAL } from './changeCart';
export { EarningsTag } from './EarningsTag';
export { getProList, loadCart } from './loadCart';
export { isOwnProduct, keyOfMixed, marketPriceOf, offerOf } from './offer';
export { ProfitLabel } from './ProfitLabel';
export { calcDeduction, calcPollen } from './rewards';
export { SaleProgress } from './SaleProgress';
export { salesOf } from './sales';
export {
  labelDangdang,
  labelGuomei,
  labelJD,
  labelKaolahaigou,
  labelNo1yaowang,
  labelPdd,
  labelSuning,
  labelTB,
  labelTianmao,
  labelTianmaochaoshi,
  labelWeipinhui,
  labelXiaohongshu,
  labelZmb,
} from './shopLabels';
export { ModalSku } from './sku/ModalSku';
export { QuantityRow } from './sku/QuantityRow';
export { replaceSpace } from './sku/sku';
export { Stepper } from './sku/Stepper';
export { checkStock, isSoldOut, tellSoldOut } from './stock';
export { useProductLinks } from './useProductLinks';
