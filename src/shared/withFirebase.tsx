import { type ComponentType, type ReactNode, useEffect, useState } from 'react';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { type DatabaseSnapshot, realtimeDatabase } from '@/platform/realtimeDatabase';
import { CenteredXY } from './components/layout';
import { NotFoundBanner } from './components/NotFoundBanner';
import { ThemedActivityIndicator } from './components/spinners';
import { keepEqual } from './utilities/keepEqual';

/** What a screen wants to see of the Realtime Database, and how it waits for it. */
export interface FirebaseConfig<Name extends string> {
  /** From `databasePath`, which gives `null` for an id that leads nowhere. */
  readonly ref: string | null;
  /** The input in which the screen gets the data. */
  readonly propName: Name;
  readonly orderByChild?: string;
  /** Children per page: the last ones of the order, unless `direction` is "asc". */
  readonly limit?: number;
  readonly direction?: 'asc' | 'desc';
  /** In place of the spinner. */
  readonly loader?: ReactNode;
  /** Nothing but the screen is shown, also when there is no data. */
  readonly dataOnly?: boolean;
  readonly notFoundMessage?: string;
  /** In place of the message that there is nothing; `null` for an empty place. */
  readonly notFoundComponent?: ReactNode;
}

export interface Paging {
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

const noPaging: Paging = { requestNextPage: () => {}, requestReset: () => {} };

export type DatabaseRecord = Readonly<Record<string, unknown>> & { readonly _id: string };

/** The record with its key as `_id`, which comes last. */
export function defaultTransform({ exists, key, value }: DatabaseSnapshot): DatabaseRecord | null {
  return exists ? { ...(value as object), _id: key ?? '' } : null;
}

const PAGE_SIZE = 50;

interface Found<Data> {
  readonly isLoading: boolean;
  /** There is nothing at this place, or the rider may not see it. */
  readonly isMissing: boolean;
  readonly data?: Data;
  /** How many children came. */
  readonly length: number;
}

interface BindingProps<Name extends string, Data> {
  readonly config: FirebaseConfig<Name>;
  readonly transform: (snapshot: DatabaseSnapshot) => Data;
  readonly draw: (data: { readonly [Key in Name]?: Data }, paging: Paging) => ReactNode;
}

function Binding<Name extends string, Data>({ config, transform, draw }: BindingProps<Name, Data>) {
  const { ref, propName, orderByChild, direction, limit, loader, dataOnly } = config;
  const [found, setFound] = useState<Found<Data>>({ isLoading: true, isMissing: false, length: 0 });
  /** A new record asks again, also for the same page. */
  const [asked, setAsked] = useState({ page: 1 });
  const pageSize = limit || PAGE_SIZE;

  useEffect(() => {
    if (!ref) logger.error('Invalid ref supplied for firebase hoc');
    return realtimeDatabase.listen(
      ref || null,
      { orderByChild, [direction === 'asc' ? 'first' : 'last']: pageSize * asked.page },
      (snapshot) =>
        setFound((old) =>
          keepEqual(old, {
            isLoading: false,
            isMissing: !snapshot.exists,
            data: transform(snapshot),
            length: snapshot.children.length,
          }),
        ),
      (error) => {
        logger.error(error);
        setFound((old) => ({ ...old, isLoading: false, isMissing: true }));
      },
    );
  }, [ref, orderByChild, direction, pageSize, asked, transform]);

  if (found.isLoading) {
    if (loader !== undefined) return loader;
    return dataOnly ? null : (
      <CenteredXY>
        <ThemedActivityIndicator />
      </CenteredXY>
    );
  }
  if (found.isMissing && !dataOnly) {
    const { notFoundComponent, notFoundMessage } = config;
    if (notFoundComponent !== undefined) return notFoundComponent;
    return (
      <NotFoundBanner message={notFoundMessage ?? I18n.t('client.components.firebaseHoc.notFoundMessage')} />
    );
  }
  return draw({ [propName]: found.data } as { readonly [Key in Name]?: Data }, {
    requestNextPage: () => {
      if (found.length < pageSize * asked.page) return;
      // What was read before is read again with each page: of long lists, a page is longer.
      setAsked({ page: asked.page + Math.ceil(asked.page / 2) });
    },
    requestReset: () => {
      setFound({ ...found, data: undefined, length: 0 });
      setAsked({ page: 1 });
    },
  });
}
