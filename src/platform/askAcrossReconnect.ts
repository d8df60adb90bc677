import { networkState } from './networkState';

/**
 * For what only reads: asks once more when the connection comes back before there is an answer. What was under way when it
 * went is often lost without a word, until its time is out. The first answer counts, but of failures only the newest try's.
 */
export function askAcrossReconnect<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
  return new Promise((resolve, reject) => {
    let tries = 0;
    let wasOffline = false;
    async function begin(): Promise<void> {
      tries += 1;
      const mine = tries;
      try {
        resolve(await ask());
      } catch (error) {
        if (mine < tries) return;
        reject(error);
      }
      stop();
    }
    const stop = networkState.listen((isConnected) => {
      if (isConnected && wasOffline) void begin();
      wasOffline = !isConnected;
    });
    void begin();
  });
}
