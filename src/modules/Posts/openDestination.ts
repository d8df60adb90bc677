import { parseDestination } from '@/shared/navigation/destinations';
import { TopLevelNavigation } from '@/shared/navigation/TopLevelNavigation';

/** Opens the screen that a post names. An unknown name does nothing: posts come from other riders' devices. */
export function openDestination(name: unknown, params?: Readonly<Record<string, unknown>>): void {
  const destination = parseDestination(name, params);
  if (destination) TopLevelNavigation.navigate(destination.name, destination.params);
}
