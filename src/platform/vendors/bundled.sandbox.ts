/** The sandbox plays them all. */
export const bundled = { wechat: true, alipay: true, casting: true, broadcasting: true, outsideShop: true };
