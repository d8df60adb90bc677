import { transport } from '@/platform/transport';

/**
 * Asks the server, and keeps its answers back until `letGo`, as a slow connection does: they say what held when the server
 * was asked.
 */
export async function holdAnswers<Result>(
  ask: () => Promise<Result>,
): Promise<{ readonly letGo: () => Promise<Result> }> {
  const { send } = transport;
  const answered: Promise<unknown>[] = [];
  let open = () => {};
  const gate = new Promise<void>((done) => {
    open = done;
  });
  transport.send = async (request) => {
    const answer = send(request);
    answered.push(answer);
    await Promise.allSettled([answer, gate]);
    return answer;
  };
  const result = ask();
  // By then the requests have left.
  await new Promise((done) => setTimeout(done, 0));
  transport.send = send;
  await Promise.allSettled(answered);
  return {
    letGo() {
      open();
      return result;
    },
  };
}
