/*
 * Supplies the blank bike and the complete default profile from which the profile reducers start
 * and against which they clean incoming data. `initial` is true here and tells such a default from
 * a loaded profile. The objects are shared, newBike also as `editingBike`, so updates have to copy
 * them and never change them in place.
 */
import { AgreementOptions } from '@/model/commands';
import { Themes } from '@/model/entities';
import type { Bike, Profile, ProfilePreview } from '@/model/records';

/** The form for a new bike begins with these values. */
export const newBike: Bike = {
  make: '',
  model: '',
  clientId: '',
  description: '',
  year: '2010',
  images: [],
};

/**
 * With `never` as its item type, the empty list fits the previews of every kind, so one object
 * serves all six.
 */
const emptyPreview: ProfilePreview<never> = { count: 0, details: [] };

/** The defaults for every profile in the store. */
export const profileInitialState: Profile = {
  initial: true,
  isDeleted: false,
  _id: '',
  bio: '',
  bikes: [],
  location: { humanized: '', remoteResource: {} },
  username: '',
  isValid: true,
  following: [],
  followingCount: 0,
  followers: [],
  followersCount: 0,
  avatarUrl: undefined,
  ridingStyles: [],
  editingBike: newBike,
  isAdmin: false,
  isBeta: false,
  isSupport: false,
  adminSettings: undefined,
  settings: { isMetric: false, theme: Themes.light, videoAutoplay: true },
  appVersionMeta: { patch: 'none', appVersion: '1.2', platform: '', version: '' },
  viewedTutorial: undefined,
  marketingAgreements: { agreement: AgreementOptions.NONE, version: 0, date: null },
  TOSAgreements: { agreement: AgreementOptions.NONE, version: 0, date: null },
  network: { mostInteracted: [] },
  availableRidingStyles: [],
  isLoading: false,
  accountTypes: [],
  previews: {
    Bike: emptyPreview,
    Event: emptyPreview,
    Club: emptyPreview,
    Ride: emptyPreview,
    Gear: emptyPreview,
    Wishlist: emptyPreview,
  },
  localMedia: [],
};
