import type { ReactNode } from 'react';

/** Signs a rider in with e-mail and password. */
export function Login(): ReactNode {
  throw new Error('Login is still being built');
}
