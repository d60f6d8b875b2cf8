// The services for which a build is made. Addresses in the local network belong to a sandbox, which also simulates the
// vendors; all others make a release for the company's services.
const { existsSync } = require('node:fs');
const { relative, resolve } = require('node:path');
const sandbox = require('../src/config/sandbox.json');

const root = resolve(__dirname, '..');
const origin = process.env.EXPO_PUBLIC_SERVICES_ORIGIN ?? '';

const SANDBOX = /^http:\/\/(localhost|(127|10|192\.168|172\.(1[6-9]|2\d|3[01]))(\.\d+)+|[^/:]+\.local)(:\d+)?$/;

exports.hasSandboxAddress = SANDBOX.test(origin);

/** Browser builds have no address of the services, as they are served by the services themselves. */
exports.isSandboxBuild = !origin || exports.hasSandboxAddress;

/** The company's values, which only releases read. */
exports.companyFile = resolve(root, process.env.COMPANY_JSON || 'src/config/company.json');

const values = exports.isSandboxBuild ? sandbox : require(exports.companyFile);

/** Google's client id for iPhones; empty until the company has set it. */
exports.googleClientId = values.settings.GOOGLE_IOS_CLIENT_ID;

/** Keys that add optional services to a release. The sandbox plays these services itself. */
const optional = exports.isSandboxBuild ? {} : values.optional;
const { WX_APPID, WX_PAY_APPID, WX_UNIVERSAL_LINK, LIVE_LICENCE_URL, JPUSH_APP_KEY } = optional;

/** The addresses by which WeChat returns to the app on iPhones. */
exports.wechatReturn = WX_UNIVERSAL_LINK && {
  scheme: [WX_APPID, WX_PAY_APPID],
  // `new URL` would throw for a mistyped link, before `requireServices` can name its key.
  associatedDomains: [`applinks:${WX_UNIVERSAL_LINK.split('/')[2]}`],
};

/** Whether the company has Tencent's licence for broadcasting. */
exports.hasLiveLicence = !!LIVE_LICENCE_URL;

/** The company's key at JPush, if its service sends notifications there. */
exports.jpushKey = JPUSH_APP_KEY;

/** Firebase's settings for Android's notifications without JPush, which are not part of the repository. */
const googleServices = resolve(root, process.env.GOOGLE_SERVICES_JSON || 'google-services.json');
exports.googleServicesFile = !exports.isSandboxBuild && existsSync(googleServices) ? googleServices : undefined;

const isAddress = (value) => /^(https|wss):\/\/\S*[^\s/]$/.test(value);
/** Switches may be `false`. */
const isSet = (value) => value === false || (!!value && !/^\s|\s$/.test(value));

/** The keys of the sandbox that the company has not set, or not rightly. */
const findMissing = (group, isRight) => Object.keys(sandbox[group]).filter((name) => !isRight(values[group][name]));

const isOptionalRight = (name, value) => isSet(value) && (!/_(LINK|URL)$/.test(name) || value.startsWith('https://'));

/** The missing or mistyped keys of optional services, of which a release has all or none. */
const findIncomplete = () =>
  [['WX_APPID', 'WX_PAY_APPID', 'WX_UNIVERSAL_LINK'], ['LIVE_LICENCE_URL', 'LIVE_LICENCE_KEY'], ['JPUSH_APP_KEY']]
    .filter((names) => names.some((name) => optional[name]))
    .flat()
    .filter((name) => !isOptionalRight(name, optional[name]));

/**
 * Refuses a phone build whose services are unknown, and a release without all of the company's values. `platform` is
 * given when its native project is written, which is when the settings of notifications are needed.
 */
exports.requireServices = (platform) => {
  if (exports.hasSandboxAddress) return;
  if (!/^https:\/\/[^/]+$/.test(origin)) {
    throw new Error(
      `A phone build needs the address of its services, which is https outside this network: set EXPO_PUBLIC_SERVICES_ORIGIN=https://host (now ${origin || 'empty'}), or use npm run android or npm run ios.`,
    );
  }
  const missing = [
    ...findMissing('addresses', isAddress),
    ...findMissing('sockets', isAddress),
    ...findMissing('settings', isSet),
    ...findIncomplete(),
  ];
  if (missing.length) {
    throw new Error(
      `A release needs the company's own values. In ${relative(root, exports.companyFile)} these are missing or mistyped: ${missing.join(', ')}. Addresses begin with https:// or wss:// and end without a /, except WX_UNIVERSAL_LINK, and no value begins or ends with a blank. docs/vendors.md tells what each is for. Then write the native projects again: npx expo prebuild --clean`,
    );
  }
  if (platform === 'android' && !exports.googleServicesFile && !JPUSH_APP_KEY) {
    throw new Error(
      "An Android release gets no notifications without JPUSH_APP_KEY or Firebase's google-services.json: put that file into this folder, or its path into GOOGLE_SERVICES_JSON. Then write the project again: npx expo prebuild --clean",
    );
  }
};
