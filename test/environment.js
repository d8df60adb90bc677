const ReactNativeEnvironment = require('@react-native/jest-preset/jest/react-native-env.js');

/**
 * The phone's test environment, with Node's own network handed in (see network.js). For a test file that begins
 * with the comment "@localServices" it also starts the local services, on a clock of their own and without the
 * demonstration community; `test/localServices.ts` gives access to them.
 */
module.exports = class extends ReactNativeEnvironment {
  constructor(config, context) {
    super(config, context);
    this.global.__nodeNetwork = { fetch, Headers, Request, Response, WebSocket: require('ws') };
    this.needsServices = 'localServices' in context.docblockPragmas;
  }

  async setup() {
    await super.setup();
    if (!this.needsServices) return;
    const { startTestServices } = require('tsx/cjs/api').require('../server/testServices.ts', __filename);
    this.services = await startTestServices();
    this.global.__localServices = this.services;
    // Timers that are still running after the last test neither delay the end of the run nor do anything.
    for (const start of ['setTimeout', 'setInterval']) {
      this.global[start] = (run, ...timer) =>
        globalThis[start]((...values) => this.global.__isOver || run(...values), ...timer).unref();
    }
  }

  async teardown() {
    this.global.__isOver = true;
    await this.services?.close();
    await super.teardown();
  }
};
