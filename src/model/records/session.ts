import type { IDP } from '../community';
import type { AgreementRecord, RiderProfile } from './profile';

export interface SessionUser {
  /** The account's id; `profile` is the rider's. */
  readonly _id: string;
  readonly email: string;
  readonly idp: IDP;
  readonly profile: string;
}

/** The response to a sign-in or a sign-up. */
export interface SignInResult extends SessionTokens {
  readonly user: SessionUser;
  readonly profile: RiderProfile;
  readonly email?: string;
  readonly idp?: IDP;
  /** True after a sign-up. */
  readonly firstSession?: boolean;
}

export interface SessionTokens {
  /** Sent with every request. */
  readonly accessToken: string;
  /** Is exchanged for a new access token. */
  readonly refreshToken: string;
  /** When the access token expires: seconds, not milliseconds, since 1970. */
  readonly expiresAt?: number;
  /** Signs the rider in to Firebase. */
  readonly firebaseToken?: string;
}

/** The response to a refresh token. The access token may be empty: then only the one for Firebase is new. */
export interface RefreshedSession extends SessionTokens {
  readonly profile?: RiderProfile;
}

/** What every sign-up says about the device. */
export interface AccountCreationConfig {
  readonly deviceId: string;
  /** `null` for a rider who does not want to be tracked. */
  readonly advertisingId: string | null;
  readonly platform: string;
  readonly colorMode: string;
  /** How many events the rider may make and attend; -1 for any number. */
  readonly eventLimits: { readonly create: number; readonly attend: number };
  readonly launchRailsVariant: string;
  readonly launchRailsRevision: string;
}

/** What a sign-up with e-mail and password sends. */
export interface EmailSignup extends AccountCreationConfig {
  readonly email: string;
  readonly password: string;
  readonly version: string;
  readonly termsOfServiceAgreement: AgreementRecord;
  readonly marketingAgreements: AgreementRecord;
}
