import { type ComponentType, type ReactNode, useState } from 'react';
import { I18n } from '@/localization';
import type { DatabaseSnapshot } from '@/platform/realtimeDatabase';
import { DatabaseWaiting } from './components/DatabaseWaiting';
import { NotFoundBanner } from './components/NotFoundBanner';
import { type DatabaseList, useDatabasePages } from './hooks/useDatabasePages';

/** What a screen wants to see of the Realtime Database, and how it waits for it. */
export interface FirebaseConfig<Name extends string> extends DatabaseList {
  /** The input in which the screen gets the data. */
  readonly propName: Name;
  /** In place of the spinner. */
  readonly loader?: ReactNode;
  /** Nothing but the screen is shown, also when there is no data. */
  readonly dataOnly?: boolean;
  readonly notFoundMessage?: string;
  /** In place of the message that there is nothing; `null` for an empty place. */
  readonly notFoundComponent?: ReactNode;
}

export interface Paging {
  /** A further page is on its way. */
  readonly isLoadingMore: boolean;
  /** Widens the list by a page, if there may be more. */
  readonly requestNextPage: () => void;
  readonly requestReset: () => void;
}

type WithData<Inputs, Name extends string, Data> = Inputs & Paging & { readonly [Key in Name]?: Data };

/**
 * Keeps a screen in step with a place in the Realtime Database, which its inputs name. Records that stay as they were
 * stay the same objects. A screen that names no place at first (`null`) is shown without data from then on.
 */
export function withFirebase<Inputs extends object, Name extends string, Data = DatabaseRecord | null>(
  configFn: (inputs: Inputs) => FirebaseConfig<Name> | null,
  transform: (snapshot: DatabaseSnapshot) => Data = defaultTransform as (snapshot: DatabaseSnapshot) => Data,
) {
  return (Screen: ComponentType<WithData<Inputs, Name, Data>>) => {
    function Bound(inputs: Inputs) {
      const config = configFn(inputs);
      const [isBypassed, setIsBypassed] = useState(!config);
      if (!config && !isBypassed) setIsBypassed(true);
      const draw = (data: { readonly [Key in Name]?: Data }, paging: Paging) => (
        <Screen {...inputs} {...data} {...paging} />
      );
      if (!config || isBypassed) return draw({}, noPaging);
      // Another place is another list: it begins anew.
      return <Binding key={config.ref} config={config} transform={transform} draw={draw} />;
    }
    return Object.assign(Bound, Screen);
  };
}

const noPaging: Paging = { isLoadingMore: false, requestNextPage: () => {}, requestReset: () => {} };

export type DatabaseRecord = Readonly<Record<string, unknown>> & { readonly _id: string };

/** The record with its key as `_id`, which comes last. */
export function defaultTransform({ exists, key, value }: DatabaseSnapshot): DatabaseRecord | null {
  return exists ? { ...(value as object), _id: key ?? '' } : null;
}

interface BindingProps<Name extends string, Data> {
  readonly config: FirebaseConfig<Name>;
  readonly transform: (snapshot: DatabaseSnapshot) => Data;
  readonly draw: (data: { readonly [Key in Name]?: Data }, paging: Paging) => ReactNode;
}

function Binding<Name extends string, Data>({ config, transform, draw }: BindingProps<Name, Data>) {
  const { propName, loader, dataOnly } = config;
  const { data, isLoading, isMissing, ...list } = useDatabasePages(config, transform);
  const { isLoadingMore, requestNextPage, requestReset } = list;

  if (isLoading) {
    return dataOnly ? loader : <DatabaseWaiting>{loader}</DatabaseWaiting>;
  }
  if (isMissing && !dataOnly) {
    const { notFoundComponent, notFoundMessage } = config;
    if (notFoundComponent !== undefined) return notFoundComponent;
    return (
      <NotFoundBanner message={notFoundMessage ?? I18n.t('client.components.firebaseHoc.notFoundMessage')} />
    );
  }
  return draw({ [propName]: data } as { readonly [Key in Name]?: Data }, {
    isLoadingMore,
    requestNextPage,
    requestReset,
  });
}
