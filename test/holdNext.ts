/**
 * Delays the next call of a function, or only its result, as a slow connection does. Returns the function that
 * releases it.
 */
export function holdNext<Arguments extends unknown[], Result>(
  spy: jest.SpyInstance<Promise<Result>, Arguments>,
  delayed: 'call' | 'result' = 'call',
): () => void {
  const call = spy.getMockImplementation();
  if (!call) throw new Error('The spied function has no implementation to delay');
  let release = () => {};
  const gate = new Promise<void>((open) => {
    release = open;
  });
  spy.mockImplementationOnce(async (...args) => {
    const result = delayed === 'call' ? gate.then(() => call(...args)) : call(...args);
    return (await Promise.all([result, gate]))[0];
  });
  return release;
}
