import { type ComponentType, type ReactNode, useState } from 'react';
import { I18n } from '@/localization';
import type { DatabaseSnapshot } from '@/platform/realtimeDatabase';
import { DatabaseLoading } from './components/DatabaseLoading';
import { NotFoundBanner } from './components/NotFoundBanner';
import { type DatabaseList, useDatabasePages } from './hooks/useDatabasePages';

/** The data that a screen needs from the Realtime Database, and what to show until it is there. */
export interface FirebaseConfig<Name extends string> extends DatabaseList {
  /** The prop that gets the data. */
  readonly propName: Name;
  /** Replaces the spinner. */
  readonly loader?: ReactNode;
  /** Always renders the screen, even without data. */
  readonly dataOnly?: boolean;
  readonly notFoundMessage?: string;
  /** Replaces the "not found" message; `null` shows nothing. */
  readonly notFoundComponent?: ReactNode;
}

export interface Paging {
  /** Whether a further page is loading. */
  readonly isLoadingMore: boolean;
  /** Loads a further page, if there may be one. */
  readonly requestNextPage: () => void;
  readonly requestReset: () => void;
}

type WithData<Props, Name extends string, Data> = Props & Paging & { readonly [Key in Name]?: Data };

/**
 * Subscribes a screen to a path in the Realtime Database that depends on its props. Records that did not change keep
 * their identity. If the path is `null` at first, the screen is rendered without data from then on.
 */
export function withFirebase<Props extends object, Name extends string, Data = DatabaseRecord | null>(
  configFn: (props: Props) => FirebaseConfig<Name> | null,
  transform: (snapshot: DatabaseSnapshot) => Data = defaultTransform as (snapshot: DatabaseSnapshot) => Data,
) {
  return (Screen: ComponentType<WithData<Props, Name, Data>>) => {
    function WithFirebase(props: Props) {
      const config = configFn(props);
      const [isBypassed, setIsBypassed] = useState(!config);
      if (!config && !isBypassed) setIsBypassed(true);
      const render = (data: { readonly [Key in Name]?: Data }, paging: Paging) => (
        <Screen {...props} {...data} {...paging} />
      );
      if (!config || isBypassed) return render({}, noPaging);
      // Remounts for another path, because that is another list.
      return <SubscribedScreen key={config.ref} config={config} transform={transform} render={render} />;
    }
    return Object.assign(WithFirebase, Screen);
  };
}

const noPaging: Paging = { isLoadingMore: false, requestNextPage: () => {}, requestReset: () => {} };

type DatabaseRecord = Readonly<Record<string, unknown>> & { readonly _id: string };

/** The record with its key as `_id`. That comes last, so that a field of the record can't override it. */
export function defaultTransform({ exists, key, value }: DatabaseSnapshot): DatabaseRecord | null {
  return exists ? { ...(value as object), _id: key ?? '' } : null;
}

interface SubscribedScreenProps<Name extends string, Data> {
  readonly config: FirebaseConfig<Name>;
  readonly transform: (snapshot: DatabaseSnapshot) => Data;
  readonly render: (data: { readonly [Key in Name]?: Data }, paging: Paging) => ReactNode;
}

function SubscribedScreen<Name extends string, Data>({
  config,
  transform,
  render,
}: SubscribedScreenProps<Name, Data>) {
  const { propName, loader, dataOnly } = config;
  const { data, isLoading, isMissing, ...list } = useDatabasePages(config, transform);
  const { isLoadingMore, requestNextPage, requestReset } = list;

  if (isLoading) {
    return dataOnly ? loader : <DatabaseLoading>{loader}</DatabaseLoading>;
  }
  if (isMissing && !dataOnly) {
    const { notFoundComponent, notFoundMessage } = config;
    if (notFoundComponent !== undefined) return notFoundComponent;
    return (
      <NotFoundBanner message={notFoundMessage ?? I18n.t('client.components.firebaseHoc.notFoundMessage')} />
    );
  }
  return render({ [propName]: data } as { readonly [Key in Name]?: Data }, {
    isLoadingMore,
    requestNextPage,
    requestReset,
  });
}
