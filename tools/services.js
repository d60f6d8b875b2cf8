// The services for which a build is made. Addresses in the local network belong to a sandbox, which also simulates the
// vendors; all others are the company's services.
const { existsSync } = require('node:fs');
const { resolve } = require('node:path');
const { addresses, sockets, settings } = require('../src/config/environment.json');

const origin = process.env.EXPO_PUBLIC_SERVICES_ORIGIN;

const SANDBOX = /^http:\/\/(localhost|(127|10|192\.168|172\.(1[6-9]|2\d|3[01]))(\.\d+)+|[^/:]+\.local)(:\d+)?$/;

exports.hasSandboxAddress = SANDBOX.test(origin);

/** Browser builds have no address of the services, as they are served by the services themselves. */
exports.isSandboxBuild = !origin || exports.hasSandboxAddress;

/** Placeholder keys in the repository, which a release must replace, since anybody can read them. */
const SAMPLES = {
  AES_KEY: 'kestro-test-key1',
  COS_BUCKET: 'kestro-1250000000',
  IM_APP_ID: 1400000000,
  GOOGLE_WEB_CLIENT_ID: 'kestro.apps.googleusercontent.com',
  GOOGLE_IOS_CLIENT_ID: 'kestro-ios.apps.googleusercontent.com',
  FIREBASE_API_KEY: 'kestro-firebase',
  APP_STORE_ID: '1600000000',
};

/** Nobody can own a `.example` address, so such a build only proves that the app can be bundled. */
const TRIAL = /^https:\/\/[^/]+\.example$/;

const plainAddresses = [...Object.entries(addresses), ...Object.entries(sockets)].filter(([, address]) =>
  /^(http|ws):/.test(address),
);

/** Firebase's settings for Android's notifications, which are not part of the repository. */
const googleServices = resolve(__dirname, '..', process.env.GOOGLE_SERVICES_JSON || 'google-services.json');
exports.googleServicesFile = existsSync(googleServices) ? googleServices : undefined;

exports.requireServices = (platform) => {
  if (exports.hasSandboxAddress) return;
  if (plainAddresses.length) {
    throw new Error(`Logins never travel over plain http, which src/config/environment.json has for ${plainAddresses}`);
  }
  if (!/^https:\/\/[^/]+$/.test(origin)) {
    throw new Error(
      `A phone build needs the address of its services, which is https outside this network: set EXPO_PUBLIC_SERVICES_ORIGIN=https://host (now ${origin || 'empty'}), or use npm run android or npm run ios.`,
    );
  }
  if (TRIAL.test(origin)) return;
  if (platform === 'android' && !exports.googleServicesFile) {
    throw new Error(`An Android release gets no notifications without Firebase's file: put it at ${googleServices}`);
  }
  const missing = Object.keys(SAMPLES).filter((name) => settings[name] === SAMPLES[name]);
  if (missing.length) {
    throw new Error(`A release needs the company's own keys: src/config/environment.json has samples for ${missing}`);
  }
};
