/** The sandbox simulates all vendors' SDKs. */
export const bundled = { wechat: true, alipay: true, casting: true, broadcasting: true, outsideShop: true };
