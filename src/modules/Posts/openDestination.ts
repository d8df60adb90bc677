import { destinationOf } from '@/shared/navigation/destinations';
import { TopLevelNavigation } from '@/shared/navigation/TopLevelNavigation';

/** Opens the screen that a post names. Any rider's device can write that: what is no screen does nothing. */
export function openDestination(name: unknown, params?: Readonly<Record<string, unknown>>): void {
  const destination = destinationOf(name, params);
  if (destination) TopLevelNavigation.navigate(destination.name, destination.params);
}
