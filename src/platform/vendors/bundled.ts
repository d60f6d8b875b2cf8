/** The outside services whose SDK this build has. `docs/vendors.md` tells how to add the missing ones. */
export const bundled: Record<'wechat' | 'alipay' | 'casting' | 'broadcasting' | 'outsideShop', boolean> = {
  wechat: false,
  alipay: false,
  casting: false,
  broadcasting: false,
  outsideShop: false,
};
