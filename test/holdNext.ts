/**
 * Keeps back the next call of a function, or only its answer, as a slow connection does. The function that it returns
 * lets it go.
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
