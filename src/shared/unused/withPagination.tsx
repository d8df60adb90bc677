import { type ComponentType, useState } from 'react';

export interface WithPagination {
  /** How many entries a page has. */
  limit: number;
  /** How many pages the screen has requested: its list has the last `limit` × `page` entries. */
  page: number;
  hasMorePages: boolean;
  /** Takes the loaded entries, by key. A full page means that there may be more, and requests the next one. */
  setMorePages: (result?: object | null) => void;
  morePagesExist: () => boolean;
  resetPagination: () => void;
}

/** Adds pagination to a screen with a live list. */
export const withPagination =
  (limit: number) =>
  <Props extends object>(Screen: ComponentType<Props & WithPagination>) => {
    function Paged(props: Props) {
      const [{ page, hasMorePages }, setPaging] = useState({ page: 1, hasMorePages: true });
      return (
        <Screen
          {...props}
          limit={limit}
          page={page}
          hasMorePages={hasMorePages}
          setMorePages={(result) =>
            setPaging((paging) => {
              const isFull = Object.keys(result ?? {}).length === limit * paging.page;
              return { page: isFull ? paging.page + 1 : paging.page, hasMorePages: isFull };
            })
          }
          morePagesExist={() => hasMorePages}
          resetPagination={() => setPaging((paging) => ({ ...paging, page: 1 }))}
        />
      );
    }
    return Object.assign(Paged, Screen);
  };
