import type { UnknownAction } from '@reduxjs/toolkit';
import type { SagaIterator } from 'redux-saga';
import { put } from 'redux-saga/effects';
import { logger } from '@/core/logger';

/** Logs a failure and dispatches the action that `toAction` returns for it. A failure never ends the worker. */
export const catchFailure = <Action>(
  work: (action: Action) => SagaIterator,
  toAction?: (error: unknown) => UnknownAction,
) =>
  function* (action: Action): SagaIterator {
    try {
      yield* work(action);
    } catch (error) {
      logger.error(error);
      if (toAction) yield put(toAction(error));
    }
  };
