/** What Branch knows about an opened link: the link's own data and, with a "+" or "~" in front, Branch's. */
export interface BranchParams {
  /** False when the application was opened without a Branch link. */
  readonly '+clicked_branch_link'?: boolean;
  /** True for the link that started the application. */
  readonly '+rn_cached_initial_event'?: boolean;
  readonly $canonical_url?: string;
  readonly [name: string]: unknown;
}

export interface BranchReport {
  readonly error: string | null;
  readonly params: BranchParams | null;
}

export interface BranchLink {
  readonly canonicalIdentifier: string;
  /** The long link. */
  readonly canonicalUrl: string;
  readonly feature: string;
  readonly campaign: string;
  readonly channel: string;
  readonly controlParams: Readonly<Record<string, string>>;
}

/** Links that survive the installation of the application, and what brought a rider here. */
export interface Branch {
  /**
   * Hears of each opening of the application. The one that started it is told to the first who listens. Returns what
   * ends the listening.
   */
  subscribe(listener: (report: BranchReport) => void): () => void;
  setIdentity(id: string): Promise<void>;
  logout(): Promise<void>;
  getLatestReferringParams(): Promise<BranchParams>;
  createShortLink(link: BranchLink): Promise<{ url: string }>;
}

// Loaded at the first use: where tests run, its native part is missing, and importing it fails.
const load = () => (require('react-native-branch') as typeof import('react-native-branch')).default;

/** Android opens the session anew each time the rider comes back, even from a question of the system, and is told this. */
const ALREADY_OPEN = 'Session initialization already happened';

export const branch: Branch = {
  subscribe: (listener) =>
    load().subscribe(({ error, params }) => {
      if (!error?.includes(ALREADY_OPEN)) listener({ error: error ?? null, params: params ?? null });
    }),
  async setIdentity(id) {
    await load().setIdentityAsync(id);
  },
  async logout() {
    load().logout();
  },
  getLatestReferringParams: async () => load().getLatestReferringParams(),
  async createShortLink({ canonicalIdentifier, canonicalUrl, controlParams, ...properties }) {
    const link = await load().createBranchUniversalObject(canonicalIdentifier, {
      canonicalUrl,
      locallyIndex: true,
    });
    return link.generateShortUrl(properties, controlParams);
  },
};
