import { transport } from '@/platform/transport';

/**
 * Sends requests and holds back their answers until `letGo`, as a slow connection does: the answers are out of date
 * by then.
 */
export async function holdResponses<Result>(
  ask: () => Promise<Result>,
): Promise<{ readonly release: () => Promise<Result> }> {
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
  // Lets the requests leave first.
  await new Promise((done) => setTimeout(done, 0));
  transport.send = send;
  await Promise.allSettled(answered);
  return {
    release() {
      open();
      return result;
    },
  };
}
