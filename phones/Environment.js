// Jest environment of a phone that can reach the company's services.
const { require: load } = require('tsx/cjs/api');
const WebSocket = require('ws');
const TestEnvironment = require('../tools/jest-environment');
const { createFetch, PatientAbortController } = require('./fetch');

module.exports = class extends TestEnvironment {
  constructor(config, context) {
    super(config, context);
    this.system = config.projectConfig.displayName.name;
  }

  async setup() {
    await super.setup();
    const { startSandbox } = load('../sandbox/server.ts', __filename);
    const { signIn } = load('../sandbox/account/login.ts', __filename);
    const sandbox = await startSandbox({ port: 0 });
    const { answer } = sandbox;
    const services = { requestsUnderWay: 0, signIn: () => signIn(sandbox.world.users[0]), answer };

    const phoneFetch = createFetch(this.system);
    async function countingFetch(address, request) {
      services.requestsUnderWay += 1;
      return phoneFetch(address, request).finally(() => (services.requestsUnderWay -= 1));
    }
    // Libraries recognise React Native by this.
    const navigator = { product: 'ReactNative' };
    Object.assign(this.global, {
      services,
      fetch: countingFetch,
      AbortController: PatientAbortController,
      Headers,
      Request,
      Response,
      WebSocket,
      navigator,
    });
    this.global.process.env.EXPO_PUBLIC_SERVICES_ORIGIN = sandbox.url;
    this.closeSandbox = sandbox.close;
  }

  async teardown() {
    // The timers are stopped first, or the app would keep requesting the closed services.
    this.endTimers();
    await this.closeSandbox();
    await super.teardown();
  }
};
