/*
 * Looks for riders among the Facebook friends and lists them. On opening, it asks for the current
 * Facebook token and fetches the matches found earlier, side by side. A valid token starts a
 * search, otherwise a login button is shown, whose success starts the same search. Matches go
 * through the store, which also remembers that a search has succeeded, so that opening the tab
 * again does not repeat it. A failed search keeps its token for the retry.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { createAction } from '@/api/actions';
import { Analytics, Prefixes } from '@/core/analytics';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { ActionTypes } from '@/model/commands';
import { FBLoginButton } from '@/modules/Authentication/FBLoginButton';
import { isTokenExpired } from '@/modules/Authentication/facebook';
import { type FacebookToken, facebookLogin } from '@/platform/facebookLogin';
import { VirtualList } from '@/platform/VirtualList';
import { EmptyList } from '@/shared/components/EmptyStateMainText';
import { CenteredSpinner } from '@/shared/components/spinners';
import { contentStyle } from '@/shared/lists/listStates';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import type { RiderSummary } from '@/shared/profile/RiderSummary';
import { spacing } from '@/shared/theme/sizes';
import { cancellableRequest } from '@/shared/utilities/cancellableRequest';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { actionCreators } from '../contactsSlice';
import { getFacebookMatches } from '../matches';
import { ConnectCard } from './ConnectCard';
import { Match } from './Matches';
import { InlineLoader, SearchFailed } from './searchStates';

const texts = 'client.contacts.facebook';
const { setFacebookMatches, setLastSavedFacebookContact } = actionCreators;
const contactsEvent = Analytics.logEvent(Prefixes.CONTACTS);

async function saveFacebookFriends(token: FacebookToken): Promise<readonly RiderSummary[]> {
  type FriendsResponse = { readonly data?: readonly RiderSummary[] };
  const { data } = await createAction<FriendsResponse>(ActionTypes.SAVE_FACEBOOK_FRIENDS, { token });
  // The outer `data` is the answer and the inner one the list. An answer without a list counts as
  // no friends found.
  return data?.data ?? [];
}

/** The riders among the rider's Facebook friends. */
export function Facebook() {
  const store = useAppStore();
  const matches = useAppSelector(({ contacts }) => contacts.facebookMatches);
  const notificationBar = useNotificationBar();
  // `loading` fills the page with a spinner, while `searching` shows the list with a loader row
  // above it. `connected` means that the search has ended, even in failure: `failedToken` tells
  // the two apart.
  const [state, setState] = useState<'loading' | 'disconnected' | 'searching' | 'connected'>('loading');

  /** The token of a failed search, for the retry. */
  const [failedToken, setFailedToken] = useState<FacebookToken>();

  // Used for a failed login as well as for a failed search.
  function reportError(error: unknown) {
    // `error` is missing when the rider cancelled.
    if (!error) return;
    logger.tag('contacts').error(error);
    contactsEvent.facebookRequestError().send();
    notificationBar.error(error);
  }

  async function search(token: FacebookToken): Promise<void> {
    // The friends were already searched since the application started.
    if (store.getState().contacts.lastSavedFacebookContacts) return setState('connected');
    // With a token from an earlier login, the tab goes on loading until the friends have been found.
    setState((current) => (current === 'loading' ? current : 'searching'));
    // Removes the retry row and the old error before the new attempt, so they do not stand next to
    // the loader.
    setFailedToken(undefined);
    notificationBar.clearError();
    contactsEvent.facebookSave().send();
    try {
      const found = await saveFacebookFriends(token);
      if (found.length > 0) {
        store.dispatch(setFacebookMatches(found));
        contactsEvent.facebookMatchesFound().send();
      }
      // Set even if nobody was found, so that an empty result is not searched for again. After a
      // failure it stays unset, otherwise the check at the top would turn the retry away.
      store.dispatch(setLastSavedFacebookContact(Date.now()));
    } catch (error) {
      reportError(error);
      setFailedToken(token);
    }
    setState('connected');
  }

  // An effect event sees the current `search` without being a dependency, so the effect below does
  // not run again after each render.
  const start = useEffectEvent((token: FacebookToken | null) => {
    // An expired token is treated like a missing one: the rider has to log in again.
    if (token && !isTokenExpired(token)) void search(token);
    else setState('disconnected');
  });
  useEffect(() => {
    // If the token cannot be read, the error is only logged and the rider gets the login button
    // instead of an endless spinner.
    facebookLogin.getCurrentAccessToken().then(start, (error) => {
      logger.tag('contacts').error(error);
      start(null);
    });
    // Remembered before the request, for the comparison by identity below. The reducer creates a
    // new array whenever matches are set, so the same array means that nothing was stored
    // meanwhile.
    const { facebookMatches } = store.getState().contacts;
    // The returned value is the effect's cleanup, which React calls when the tab is closed.
    return cancellableRequest(
      getFacebookMatches(),
      (found) => {
        // A new search may have been faster, and has found more.
        if (store.getState().contacts.facebookMatches === facebookMatches)
          store.dispatch(setFacebookMatches(found));
      },
      undefined,
      'contacts',
    );
  }, [store]);

  if (state === 'loading') return <CenteredSpinner />;
  if (state === 'disconnected')
    return (
      <ConnectCard title={I18n.t(`${texts}.title`)} text={I18n.t(`${texts}.desc`)}>
        <FBLoginButton preset="continue" width="80%" onSuccess={search} onError={reportError} />
      </ConnectCard>
    );

  // The text for an empty list has to wait for a search that ended well: during a search or after
  // a failure, "not found" would be premature.
  const isSearching = state === 'searching';
  return (
    <VirtualList
      data={matches}
      keyExtractor={({ _id }) => _id}
      renderItem={({ item }) => <Match rider={item} source="facebook" />}
      ListHeaderComponent={
        <>
          {isSearching && <InlineLoader message={I18n.t(`${texts}.searching`)} />}
          {failedToken && <SearchFailed onRetry={() => void search(failedToken)} />}
        </>
      }
      ListEmptyComponent={
        isSearching || failedToken ? null : <EmptyList text={I18n.t(`${texts}.notFound`)} />
      }
      // Room to scroll the last row above the floating button.
      contentContainerStyle={[contentStyle(matches.length > 0), { paddingBottom: spacing(12) }]}
    />
  );
}
