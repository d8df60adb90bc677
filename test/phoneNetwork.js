const { DeviceEventEmitter } = require('react-native');

/** The controllers that abort the pending requests, by request id. */
const controllers = new Map();
let count = 0;

/** The native side of React Native's XMLHttpRequest, on Node's network. */
module.exports = {
  async sendRequest({ method, url, headers, data, timeout }, onStart) {
    const id = ++count;
    // The application can't handle what arrives after the last test: its modules are gone.
    const emit = (event, ...details) =>
      globalThis.__isOver || DeviceEventEmitter.emit(event, [id, ...details]);
    const controller = new AbortController();
    controllers.set(id, controller);
    onStart(id);
    try {
      const signal = AbortSignal.any([controller.signal, AbortSignal.timeout(timeout)]);
      const response = await fetch(url, { method, headers, body: data.string, signal });
      emit('didReceiveNetworkResponse', response.status, Object.fromEntries(response.headers), response.url);
      emit('didReceiveNetworkData', await response.text());
      emit('didCompleteNetworkResponse');
    } catch (error) {
      // Android does not report whether it was a time-out.
      emit('didCompleteNetworkResponse', error.message);
    } finally {
      controllers.delete(id);
    }
  },
  abortRequest: (id) => controllers.get(id)?.abort(),
};
