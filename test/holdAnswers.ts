import { getAdapter } from 'axios';
import { http } from '@/api/http';

/**
 * Asks the server, and keeps its answers back until `letGo`, as a slow connection does: they say what held when the server
 * was asked.
 */
export async function holdAnswers<Result>(
  ask: () => Promise<Result>,
): Promise<{ readonly letGo: () => Promise<Result> }> {
  const { adapter } = http.defaults;
  const send = getAdapter(adapter);
  const answered: Promise<unknown>[] = [];
  let open = () => {};
  const gate = new Promise<void>((done) => {
    open = done;
  });
  http.defaults.adapter = async (request) => {
    const answer = send(request);
    answered.push(answer);
    await Promise.allSettled([answer, gate]);
    return answer;
  };
  const result = ask();
  // By then the requests have left.
  await new Promise((done) => setTimeout(done, 0));
  http.defaults.adapter = adapter;
  await Promise.allSettled(answered);
  return {
    letGo() {
      open();
      return result;
    },
  };
}
