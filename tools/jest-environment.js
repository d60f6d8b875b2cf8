const ReactNativeEnvironment = require('@react-native/jest-preset/jest/react-native-env');

/** Stops the timers that a test has left running, which would keep Jest's process alive. */
module.exports = class extends ReactNativeEnvironment {
  timers = new Set();
  isOver = false;

  async setup() {
    await super.setup();
    for (const name of ['setTimeout', 'setInterval', 'setImmediate']) {
      const start = this.global[name];
      this.global[name] = (...args) => {
        if (this.isOver) return undefined;
        const timer = start(...args);
        this.timers.add(timer);
        return timer;
      };
    }
  }

  endTimers() {
    this.isOver = true;
    for (const timer of this.timers) {
      clearTimeout(timer);
      clearImmediate(timer);
    }
  }

  async teardown() {
    this.endTimers();
    await super.teardown();
  }
};
