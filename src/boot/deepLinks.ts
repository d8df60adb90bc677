import type { Store } from '@reduxjs/toolkit';
import { Analytics, Prefixes } from '@/core/analytics';
import { configService } from '@/core/config/configService';
import { logger } from '@/core/logger';
import { SignedInRoutes } from '@/model/routes';
import { crashReports } from '@/platform/crashReports';
import { parseDestination } from '@/shared/navigation/destinations';
import { actionCreators } from '@/store/bootSlice';
import type { RootState } from '@/store/state';
import { isSignedIn } from './isSignedIn';
import { openLinkedScreen } from './openLinkedScreen';

/** A deep link's parameters: `route` names the screen, the others are passed to it. They are not URL-decoded. */
type NavigationParams = Readonly<Record<string, string | undefined>>;

const SIGNED_IN_ROUTES: readonly string[] = Object.values(SignedInRoutes);

/**
 * Accepts a deep link and returns its parameters, or refuses it. A link to a signed-in screen waits in the store
 * until that screen can be opened; for a visitor, until the sign-in.
 */
export function handleLink(store: Store<RootState>, url: string): NavigationParams | false {
  if (!url.includes('?')) return refuse(`Unsupported dynamic link, missing query params: ${url}`);
  const navParams = navigationParams(url);
  const { route: routeName = '' } = navParams;
  const data = { navParams: Object.keys(navParams), routeName };
  crashReports.addBreadcrumb({ message: 'handling dynamic link', data });

  const blacklist = configService.unsafeConfig().DYNAMIC_LINK_BLACKLIST.split(',');
  const destination = parseDestination(routeName, navParams);
  // A link without a route opens nothing, and only reports where a rider comes from.
  if (blacklist.includes(routeName) || (routeName && !destination))
    return refuse(`Unsupported dynamic link: ${url}`);

  if (!destination || !SIGNED_IN_ROUTES.includes(destination.name)) {
    reportRegistration(store, url);
    openLink(store, url);
    return navParams;
  }
  store.dispatch(actionCreators.setDynamicLink(url));
  if (isSignedIn(store.getState())) return navParams;
  // Reported as a failure, although the link waits.
  return refuse(`Unsupported dynamic link, user not logged in: ${url}`);
}

export function openWaitingLink(store: Store<RootState>, url: string): void {
  store.dispatch(actionCreators.clearDynamicLink());
  openLink(store, url);
}

/** Drops a link to a tab: a new rider chooses the first tab at the end of the setup. Every invitation is such a link. */
export function dropTabLink({ dispatch }: Store<RootState>, url: string): void {
  if (readLink(url).destination?.name === SignedInRoutes.Main) dispatch(actionCreators.clearDynamicLink());
}

/** Reports the link that led to a registration: at once, since not every new rider finishes the setup. */
export function reportRegistration({ getState }: Store<RootState>, url: string): void {
  const { firstSession, user } = getState().auth;
  if (!firstSession) return;
  const parameters = { userId: user.profile, ...navigationParams(url) };
  Analytics.logEvent(Prefixes.SHARE).registered_from_share().sendWithParameters(parameters);
}

/**
 * The store is also reset while nobody is signed in: at a start without a session, and after a failed sign-in. This
 * puts the waiting link back, unless it waited for a rider who has signed out since: it is not for the next one.
 * Returns the function that stops it.
 */
export function keepWaitingLink({ dispatch, getState, subscribe }: Store<RootState>): () => void {
  let waiting = getState().boot.dynamicLink;
  /** The link that waits for the signed-in rider. After their logout, the store still has it for a moment. */
  let ridersLink = '';
  return subscribe(() => {
    const { dynamicLink } = getState().boot;
    if (isSignedIn(getState())) [waiting, ridersLink] = ['', dynamicLink];
    else if (waiting && !dynamicLink) dispatch(actionCreators.setDynamicLink(waiting));
    else if (dynamicLink !== ridersLink) [waiting, ridersLink] = [dynamicLink, ''];
  });
}

function openLink(store: Store<RootState>, url: string): void {
  const { route, destination } = readLink(url);
  logger.log(`dynamic link navigation to ${route}`);
  // Navigates after the current render.
  if (destination) setTimeout(() => void openLinkedScreen(store, destination), 0);
}

function readLink(url: string) {
  // The link's own `route` is removed: some screens have a parameter of that name.
  const { route = '', ...params } = navigationParams(url);
  return { route, destination: parseDestination(route, params) };
}

export function handleDynamicLinkError(error: unknown): void {
  const message = error instanceof Error ? error.message : error;
  Analytics.logEvent(Prefixes.DEEP_LINK).failed_to_open().sendWithParameters({ message });
  logger.tag('dyanmic_link').error(error);
}

function refuse(reason: string): false {
  handleDynamicLinkError(reason);
  return false;
}

export function navigationParams(url: string): NavigationParams {
  const [, query = ''] = url.split('?');
  const pairs = query.split('&').map((pair) => pair.split('='));
  return Object.fromEntries(pairs.map(([key = '', value]) => [key, value]));
}
