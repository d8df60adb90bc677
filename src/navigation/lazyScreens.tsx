import { type ComponentType, type FunctionComponent, useEffect, useReducer, useState } from 'react';
import { logger } from '@/core/logger';
import { lazyLoad } from '@/platform/lazyLoad';
import { ResponseError } from '@/shared/components/ResponseError';
import { CenteredSpinner } from '@/shared/components/spinners';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { useTimeout } from '@/shared/hooks/useTimeout';

/** A feature's screens in one bundle, which is loaded when the first of them is opened, or before that in idle time. */
interface LazyScreens<Screens> {
  /** One of the screens, as a component. It loads the bundle when it is rendered first. */
  screen<Name extends keyof Screens>(name: Name): Screens[Name];
  /** Preloads the bundle. */
  load(): Promise<Screens>;
}

/** The spinner appears only if loading takes longer than this. */
const SPINNER_DELAY_MS = 400;

const bundles: Pick<LazyScreens<unknown>, 'load'>[] = [];

/** For a feature's `screens.ts`: `lazyScreens(() => import('@/modules/Feature/screens'))`. */
export function lazyScreens<Screens extends { readonly [Name in keyof Screens]: FunctionComponent<never> }>(
  load: () => Promise<Screens>,
): LazyScreens<Screens> {
  const source: Source<Screens> = {
    load: lazyLoad(async () => {
      source.screens = await load();
      return source.screens;
    }),
  };
  bundles.push(source);
  return {
    load: source.load,
    screen: (name) =>
      ((props: object) => (
        <Screen source={source} name={name} props={props} />
      )) as FunctionComponent<never> as Screens[typeof name],
  };
}

interface Source<Screens> {
  /** Set once they are loaded. */
  screens?: Screens;
  readonly load: () => Promise<Screens>;
}

interface ScreenProps<Screens> {
  source: Source<Screens>;
  name: keyof Screens;
  props: object;
}

function Screen<Screens>({ source, name, props }: ScreenProps<Screens>) {
  // React's own `lazy` shows its fallback for at least 300 ms.
  const [screens, setScreens] = useState(() => source.screens);
  if (!screens) return <Loading load={source.load} onLoaded={setScreens} />;
  const Loaded = screens[name] as ComponentType<object>;
  return <Loaded {...props} />;
}

/** Loads all remaining bundles one after another, in idle time. */
export async function preloadScreens(): Promise<void> {
  for (const { load } of bundles) {
    await new Promise<void>((resolve) => whenIdle(() => resolve()));
    // A failed load is retried when one of its screens is opened.
    await load().catch(logger.info);
  }
}

/** Some browsers have no `requestIdleCallback`. */
const whenIdle: (run: () => void) => unknown =
  globalThis.requestIdleCallback ?? ((run) => setTimeout(run, 200));

interface LoadingProps<Screens> {
  load: () => Promise<Screens>;
  onLoaded: (screens: Screens) => void;
}

function Loading<Screens>({ load, onLoaded }: LoadingProps<Screens>) {
  const [hasSpinner, showSpinner] = useReducer(() => true, false);
  const [error, setError] = useState<Error>();
  useTimeout(showSpinner, SPINNER_DELAY_MS);

  useEffect(() => {
    if (error) return;
    let isCancelled = false;
    load().then(
      (screens) => !isCancelled && onLoaded(screens),
      (loadError) => !isCancelled && setError(loadError),
    );
    return () => {
      isCancelled = true;
    };
  }, [load, onLoaded, error]);

  if (error)
    return (
      <ThemedBackground>
        <ResponseError error={error} onReload={() => setError(undefined)} />
      </ThemedBackground>
    );
  return (
    hasSpinner && (
      <ThemedBackground>
        <CenteredSpinner />
      </ThemedBackground>
    )
  );
}
