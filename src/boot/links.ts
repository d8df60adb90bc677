import type { Store } from 'redux';
import { Analytics, Prefixes } from '@/core/analytics';
import { configService } from '@/core/config/configService';
import { logger } from '@/core/logger';
import { RIDE_LINK, SignedInRoutes } from '@/model/routes';
import { actionCreators as tracking } from '@/modules/Tracking/trackingSlice';
import { crashReports } from '@/platform/crashReports';
import { destinationOf } from '@/shared/navigation/destinations';
import { actionCreators } from '@/store/bootSlice';
import type { RootState } from '@/store/state';
import { openAboveRide } from './openAboveRide';
import { isSignedIn } from './sessionGate';

/** What a link says: `route` names the screen, the rest is for that screen. Nothing is decoded. */
type NavigationParams = Readonly<Record<string, string | undefined>>;

const SIGNED_IN_ROUTES: readonly string[] = Object.values(SignedInRoutes);

/**
 * Accepts a link and gives what it says, or refuses it. A link to a screen of signed-in riders waits in the store until
 * that screen can be opened: a visitor's until the sign-in.
 */
export function handleLink(store: Store<RootState>, url: string): NavigationParams | false {
  if (url === RIDE_LINK) {
    store.dispatch(tracking.toggle(true));
    return {};
  }
  if (!url.includes('?')) return refuse(`Unsupported dynamic link, missing query params: ${url}`);
  const navParams = navigationParams(url);
  const { route: routeName = '' } = navParams;
  crashReports.addBreadcrumb({ message: 'handling dynamic link', data: { navParams, routeName } });

  const blacklist = String(configService.unsafeConfig().DYNAMIC_LINK_BLACKLIST).split(',');
  const destination = destinationOf(routeName, navParams);
  // A link without a route only tells where a rider comes from.
  if (blacklist.includes(routeName) || (routeName && !destination))
    return refuse(`Unsupported dynamic link: ${url}`);

  if (!destination || !SIGNED_IN_ROUTES.includes(destination.name)) {
    countRegistration(store, url);
    openLink(store, url);
    return navParams;
  }
  store.dispatch(actionCreators.setDynamicLink(url));
  if (isSignedIn(store.getState())) return navParams;
  return refuse(`Unsupported dynamic link, user not logged in: ${url}`);
}

export function openWaitingLink(store: Store<RootState>, url: string): void {
  store.dispatch(actionCreators.clearDynamicLink());
  openLink(store, url);
}

/** A new rider chooses the first tab at the end of the setup. A link to one, as every invitation is, has nothing to add. */
export function dropTabLink({ dispatch }: Store<RootState>, url: string): void {
  if (readLink(url).destination?.name === SignedInRoutes.Main) dispatch(actionCreators.clearDynamicLink());
}

/** Counts the link that brought a new rider: at once, since not everybody gets to the end of the setup. */
export function countRegistration({ getState }: Store<RootState>, url: string): void {
  const { firstSession, user } = getState().auth;
  if (!firstSession) return;
  const parameters = { userId: user.profile, ...navigationParams(url) };
  Analytics.logEvent(Prefixes.SHARE).registered_from_share().sendWithParameters(parameters);
}

/**
 * The store is reset also while nobody is signed in: at a start without a session, and after a failed sign-in. A link
 * goes on waiting for its rider then. Returns what ends that.
 */
export function keepWaitingLink({ dispatch, getState, subscribe }: Store<RootState>): () => void {
  let waiting = getState().boot.dynamicLink;
  return subscribe(() => {
    const { dynamicLink } = getState().boot;
    if (isSignedIn(getState())) waiting = '';
    else if (dynamicLink) waiting = dynamicLink;
    else if (waiting) dispatch(actionCreators.setDynamicLink(waiting));
  });
}

function openLink(store: Store<RootState>, url: string): void {
  const { route, destination } = readLink(url);
  logger.log(`dynamic link navigation to ${route}`);
  // What is being drawn at the moment comes first.
  if (destination) setTimeout(() => openAboveRide(store, destination), 0);
}

function readLink(url: string) {
  // A screen may have a parameter of that name too, which is not meant.
  const { route = '', ...params } = navigationParams(url);
  return { route, destination: destinationOf(route, params) };
}

export function reportLinkFailure(error: unknown): void {
  const message = error instanceof Error ? error.message : error;
  Analytics.logEvent(Prefixes.DEEP_LINK).failed_to_open().sendWithParameters({ message });
  logger.tag('dyanmic_link').error(error);
}

function refuse(reason: string): false {
  reportLinkFailure(reason);
  return false;
}

export function navigationParams(url: string): NavigationParams {
  const [, query = ''] = url.split('?');
  const pairs = query.split('&').map((pair) => pair.split('='));
  return Object.fromEntries(pairs.map(([key = '', value]) => [key, value]));
}
