/**
 * Why an answer was dropped: who asked has signed out since, or somebody else has signed in. It ends what waited for the
 * answer, and that is all: nobody is there to read of it, so it is neither logged nor told.
 */
export class SessionEnded extends Error {
  override name = 'SessionEnded';
}
