/** The title of a bill for gifts, such as "煙花x2". */
export const giftTitle = ({ skuNames, num }: { skuNames: string; num: number }) =>
  [skuNames, num].filter(Boolean).join('x');
