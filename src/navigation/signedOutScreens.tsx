import { ComingSoon } from './ComingSoon';

/** The screens that visitors see. They stand apart so that the first page doesn't load all others with it. */
export { Landing } from '@/modules/Authentication/Landing';
export { Login } from '@/modules/Authentication/Login';
export const SignupEmail = () => <ComingSoon />;
export const SignupFacebook = () => <ComingSoon />;
export const Forgot = () => <ComingSoon />;
export const LegalScreen = () => <ComingSoon />;
export const PrivacyScreen = () => <ComingSoon />;
