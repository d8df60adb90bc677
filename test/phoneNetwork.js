const { DeviceEventEmitter } = require('react-native');

const underWay = new Map();
let count = 0;

/** The native side of React Native's XMLHttpRequest, on Node's network. */
module.exports = {
  async sendRequest({ method, url, headers, data, timeout }, begin) {
    const id = ++count;
    const tell = (event, ...details) => DeviceEventEmitter.emit(event, [id, ...details]);
    const ending = new AbortController();
    underWay.set(id, ending);
    begin(id);
    try {
      const signal = AbortSignal.any([ending.signal, AbortSignal.timeout(timeout)]);
      const response = await fetch(url, { method, headers, body: data.string, signal });
      tell('didReceiveNetworkResponse', response.status, Object.fromEntries(response.headers), url);
      tell('didReceiveNetworkData', await response.text());
      tell('didCompleteNetworkResponse');
    } catch (error) {
      // Android does not report whether it was a time-out.
      tell('didCompleteNetworkResponse', error.message);
    } finally {
      underWay.delete(id);
    }
  },
  abortRequest: (id) => underWay.get(id)?.abort(),
};
