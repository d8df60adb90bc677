/**
 * Delays the next call of a function, or only its result, as a slow connection does. Returns the function that
 * releases it.
 */
export function holdNext<Arguments extends unknown[], Result>(
  spy: jest.SpyInstance<Promise<Result>, Arguments>,
  what: 'call' | 'answer' = 'call',
): () => void {
  const call = spy.getMockImplementation();
  if (!call) throw new Error('There is nothing to hold back');
  let letGo = () => {};
  const gate = new Promise<void>((open) => {
    letGo = open;
  });
  spy.mockImplementationOnce(async (...args) => {
    const answer = what === 'call' ? gate.then(() => call(...args)) : call(...args);
    return (await Promise.all([answer, gate]))[0];
  });
  return letGo;
}
