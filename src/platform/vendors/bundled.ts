/** Vendors whose SDK is part of this build; `docs/vendors.md` explains how to add the others. */
export const bundled: Record<'wechat' | 'alipay' | 'casting' | 'broadcasting' | 'outsideShop', boolean> = {
  wechat: false,
  alipay: false,
  casting: false,
  broadcasting: false,
  outsideShop: false,
};
