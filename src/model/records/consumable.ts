import type { IconNames, ImageNames } from '../drawings';
import type { ConsumableType, PopupRowType } from '../guidance';
import type { SignedInRoutes } from '../routes';

interface ConsumableBase {
  /** A screen, a slash and a name, such as "feed-screen/compose". A screen shows one at a time. */
  readonly key: string;
  /** The highest comes first. */
  readonly priority: number;
}

/** A hint that the server sends once. Its texts are for languages without a translation. */
export type Consumable =
  | (ConsumableBase & { readonly type: ConsumableType.TOOLTIP; readonly data: { readonly text: string } })
  | (ConsumableBase & {
      readonly type: ConsumableType.POPUPCARD;
      readonly data?: { readonly rows: readonly PopupRow[] };
    })
  | (ConsumableBase & {
      readonly type: ConsumableType.POPUPFORM;
      readonly data: { readonly config: PopupForm };
    });

export type PopupRow =
  | { readonly type: PopupRowType.HERO; readonly backgroundImage: ImageNames }
  | { readonly type: PopupRowType.TEXT; readonly title: string; readonly body: string }
  | {
      readonly type: PopupRowType.LIST;
      readonly items: readonly { readonly icon: IconNames; readonly text: string }[];
    }
  | {
      readonly type: PopupRowType.ACTION;
      /** A gap draws nothing, and leaves the others their numbers. */
      readonly actions: readonly (PopupAction | null)[];
    };

/** Without a route it only closes the card. */
interface PopupAction {
  readonly text: string;
  readonly routeName?: SignedInRoutes;
}

/** The names of the configuration keys that hold the form's address and whether it is shown. */
interface PopupForm {
  readonly formUrl: string;
  readonly formIsEnabled: string;
}
