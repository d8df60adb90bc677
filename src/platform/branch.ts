import sdk from 'react-native-branch';

/**
 * Branch's data about an opened link. Keys that start with "+" or "~" are Branch's own, the others belong to
 * the link.
 */
export interface BranchParams {
  /** False when the application was opened without a Branch link. */
  readonly '+clicked_branch_link'?: boolean;
  /** True for the link that started the application. */
  readonly '+rn_cached_initial_event'?: boolean;
  readonly $canonical_url?: string;
  readonly [name: string]: unknown;
}

interface BranchReport {
  readonly error: string | null;
  readonly params: BranchParams | null;
}

interface BranchLink {
  readonly canonicalIdentifier: string;
  /** The long link. */
  readonly canonicalUrl: string;
  readonly feature: string;
  readonly campaign: string;
  readonly channel: string;
  readonly controlParams: Readonly<Record<string, string>>;
}

/** Deep links that still work after the application was installed from them, and referral data. */
export interface Branch {
  /**
   * Called each time the application is opened. The opening that launched it goes to the first subscriber.
   * Returns the unsubscribe function.
   */
  subscribe(listener: (report: BranchReport) => void): () => void;
  setIdentity(id: string): Promise<void>;
  logout(): Promise<void>;
  getLatestReferringParams(): Promise<BranchParams>;
  createShortLink(link: BranchLink): Promise<{ url: string }>;
}

/**
 * On Android the SDK reports this error whenever the rider returns to the application, even from a system
 * dialog. It is harmless.
 */
const ALREADY_OPEN = 'Session initialization already happened';

let notifyStarted: () => void;
/** Resolves once Branch knows how this run began. Until then it still has the link of an earlier one. */
const started = new Promise<void>((resolve) => {
  notifyStarted = resolve;
});
let hasReported = false;

export const branch: Branch = {
  subscribe: (listener) =>
    sdk.subscribe(({ error, params }) => {
      const isAlreadyOpen = error?.includes(ALREADY_OPEN);
      if (!error || isAlreadyOpen) notifyStarted();
      if (isAlreadyOpen) return;
      // The package only sets this parameter when Branch has responded before this subscription.
      const opening = hasReported ? undefined : { '+rn_cached_initial_event': true };
      hasReported = true;
      listener({ error: error ?? null, params: params ? { ...params, ...opening } : null });
    }),
  async setIdentity(id) {
    await sdk.setIdentityAsync(id);
  },
  async logout() {
    sdk.logout();
  },
  async getLatestReferringParams() {
    await started;
    return sdk.getLatestReferringParams();
  },
  async createShortLink({ canonicalIdentifier, canonicalUrl, controlParams, ...properties }) {
    const link = await sdk.createBranchUniversalObject(canonicalIdentifier, {
      canonicalUrl,
      locallyIndex: true,
    });
    return link.generateShortUrl(properties, controlParams);
  },
};
