// The services that a build is made for. Those of this machine or its network are a sandbox, which also plays the
// vendors whose SDKs the app uses; all others are the company's.
const { addresses, sockets } = require('../src/config/environment.json');

const origin = process.env.EXPO_PUBLIC_SERVICES_ORIGIN;

const SANDBOX = /^http:\/\/(localhost|(127|10|192\.168|172\.(1[6-9]|2\d|3[01]))(\.\d+)+|[^/:]+\.local)(:\d+)?$/;

/** The browser takes its page from the services themselves, so its build has no address for them. */
exports.isSandboxBuild = !origin || SANDBOX.test(origin);

const plainAddresses = [...Object.entries(addresses), ...Object.entries(sockets)].filter(([, address]) =>
  /^(http|ws):/.test(address),
);

exports.requireServices = () => {
  if (SANDBOX.test(origin)) return;
  if (plainAddresses.length) {
    throw new Error(`Logins never travel over plain http, which src/config/environment.json has for ${plainAddresses}`);
  }
  if (/^https:\/\/[^/]+$/.test(origin)) return;
  throw new Error(
    `A phone build needs the address of its services, which is https outside this network: set EXPO_PUBLIC_SERVICES_ORIGIN=https://host (now ${origin || 'empty'}), or use npm run android or npm run ios.`,
  );
};
