export { EarningsTag } from './EarningsTag';
export { isOwnProduct, type Offer, offerOf } from './offer';
export { ProfitLabel } from './ProfitLabel';
export { calcDeduction, calcMoney, calcPollen } from './rewards';
export { SaleProgress } from './SaleProgress';
export { salesOf } from './sales';
export { ModalSku } from './sku/ModalSku';
