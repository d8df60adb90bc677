const LONGEST_WAIT = 30_000;

/** Fails with a message when what a benchmark waits for doesn't come. Playwright's own waits end after the same time. */
export async function orGiveUp<Result>(awaited: string, result: Promise<Result>): Promise<Result> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const end = new Promise<never>((_, reject) => {
    const error = new Error(`Waited for ${LONGEST_WAIT / 1_000} seconds in vain: ${awaited}`);
    timer = setTimeout(() => reject(error), LONGEST_WAIT);
  });
  try {
    return await Promise.race([result, end]);
  } finally {
    clearTimeout(timer);
  }
}
