// The services that a build is made for. Those of this machine or its network are a sandbox, which also plays the
// vendors whose SDKs the app uses; all others are the company's.
const { addresses, sockets, settings } = require('../src/config/environment.json');

const origin = process.env.EXPO_PUBLIC_SERVICES_ORIGIN;

const SANDBOX = /^http:\/\/(localhost|(127|10|192\.168|172\.(1[6-9]|2\d|3[01]))(\.\d+)+|[^/:]+\.local)(:\d+)?$/;

exports.hasSandboxAddress = SANDBOX.test(origin);

/** The browser takes its page from the services themselves, so its build has no address for them. */
exports.isSandboxBuild = !origin || exports.hasSandboxAddress;

/** What the repository has in place of the keys that every release needs. Anybody can read these. */
const SAMPLES = {
  AES_KEY: 'kestro-test-key1',
  COS_BUCKET: 'kestro-1250000000',
  IM_APP_ID: 1400000000,
  GOOGLE_WEB_CLIENT_ID: 'kestro.apps.googleusercontent.com',
  GOOGLE_IOS_CLIENT_ID: 'kestro-ios.apps.googleusercontent.com',
  FIREBASE_API_KEY: 'kestro-firebase',
  APP_STORE_ID: '1600000000',
};

/** Nobody can own a host of this ending, so such a build only shows that the app can be bundled. */
const TRIAL = /^https:\/\/[^/]+\.example$/;

const plainAddresses = [...Object.entries(addresses), ...Object.entries(sockets)].filter(([, address]) =>
  /^(http|ws):/.test(address),
);

exports.requireServices = () => {
  if (exports.hasSandboxAddress) return;
  if (plainAddresses.length) {
    throw new Error(`Logins never travel over plain http, which src/config/environment.json has for ${plainAddresses}`);
  }
  if (!/^https:\/\/[^/]+$/.test(origin)) {
    throw new Error(
      `A phone build needs the address of its services, which is https outside this network: set EXPO_PUBLIC_SERVICES_ORIGIN=https://host (now ${origin || 'empty'}), or use npm run android or npm run ios.`,
    );
  }
  const missing = Object.keys(SAMPLES).filter((name) => settings[name] === SAMPLES[name]);
  if (missing.length && !TRIAL.test(origin)) {
    throw new Error(`A release needs the company's own keys: src/config/environment.json has samples for ${missing}`);
  }
};
