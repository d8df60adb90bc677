const ReactNativeEnvironment = require('@react-native/jest-preset/jest/react-native-env.js');

/** The phone's test environment, with Node's own network handed in (see network.js). */
module.exports = class extends ReactNativeEnvironment {
  constructor(...args) {
    super(...args);
    this.global.__nodeNetwork = { fetch, Headers, Request, Response, WebSocket: require('ws') };
  }
};
