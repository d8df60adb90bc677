import { transport } from '@/platform/transport';

/**
 * Sends requests and delays their responses until `release`, as a slow connection does: the responses are out of date
 * by then.
 */
export async function holdResponses<Result>(
  sendRequests: () => Promise<Result>,
): Promise<{ readonly release: () => Promise<Result> }> {
  const { send } = transport;
  const responses: Promise<unknown>[] = [];
  let open = () => {};
  const gate = new Promise<void>((done) => {
    open = done;
  });
  transport.send = async (request) => {
    const response = send(request);
    responses.push(response);
    await Promise.allSettled([response, gate]);
    return response;
  };
  const result = sendRequests();
  // The requests are sent before `transport` is restored.
  await new Promise((done) => setTimeout(done, 0));
  transport.send = send;
  await Promise.allSettled(responses);
  return {
    release() {
      open();
      return result;
    },
  };
}
