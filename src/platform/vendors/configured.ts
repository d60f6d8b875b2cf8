import { buildConfig } from '#/config/buildConfig';

/** The services that need keys of the company's (`docs/vendors.md`), and whether it has set them. */
export const configured = {
  wechat: !!buildConfig.WX_PAY_APPID,
  broadcasting: !!buildConfig.LIVE_LICENCE_URL,
};
