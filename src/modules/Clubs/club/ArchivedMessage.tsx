import type { ComponentType, ReactNode } from 'react';
import type { Club } from '@/model/records';

/** Says that nobody can write in the club any more. */
export const ArchivedMessage = (_: { children?: ReactNode }): ReactNode => null;

/** Shows that message in place of a screen that makes no sense for an archived club. */
export const withArchiveCheck =
  <Inputs extends { readonly club?: Club | null }>(Screen: ComponentType<Inputs>) =>
  (inputs: Inputs) =>
    inputs.club?.archived ? <ArchivedMessage /> : <Screen {...inputs} />;
