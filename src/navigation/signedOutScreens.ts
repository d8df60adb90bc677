import { lazyScreens } from './lazyScreens';

/** The signed-out screens, in a file of their own so that the first page doesn't load all others with them. */
export { Forgot } from '@/modules/Authentication/Forgot';
export { Landing } from '@/modules/Authentication/Landing';
export { Login } from '@/modules/Authentication/Login';
export { SignupEmail } from '@/modules/Authentication/SignupEmail';
export { SignupFacebook } from '@/modules/Authentication/SignupFacebook';

const legal = lazyScreens(() => import('@/modules/Legal/screens'));
export const LegalScreen = legal.screen('LegalScreen');
export const PrivacyScreen = legal.screen('PrivacyScreen');
