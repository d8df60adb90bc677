/*
 * Serves profiles and applies the changes that riders make to their own. An update runs through
 * `readChanges`, is stored, and then spreads to clubs and chats if the name differs. The remaining
 * handlers record the app version or that the tutorial was viewed.
 */
import { ActionTypes } from '../../src/model/commands';
import { asRecord, asText } from '../core/data';
import type { Feature } from '../core/feature';
import { readChanges } from './profileChanges';
import { renameRider } from './renameRider';
import { ownProfile, publicProfile } from './visibleProfiles';

export const profiles: Feature = {
  requests: {
    'GET api/v2/profiles': ({ rider, services }) => ownProfile(services, rider),

    'GET api/v2/profiles/:id': ({ rider, param, services }) =>
      param('id') === rider ? ownProfile(services, rider) : publicProfile(services, param('id'), rider),

    'PUT api/v1/profiles/checkInAppVersion': ({ rider, body, services: { tables } }) => {
      // Only these two values are kept from what the app sends.
      const { version, platform } = asRecord(asRecord(body).appVersionMeta);
      tables.profiles.update(rider, {
        appVersionMeta: { version: asText(version), platform: asText(platform) },
      });
    },

    'PUT api/v1/profiles/hasViewedTutorial': ({ rider, services: { tables } }) => {
      tables.profiles.update(rider, { viewedTutorial: true });
    },
  },
  commands: {
    [ActionTypes.PROFILE_VIEW_UPDATE]: (data, { rider, services }) => {
      // The data are either the changed fields, or a whole profile next to its previous version.
      const changes = readChanges(services, rider, data.profileObj ? asRecord(data.profileObj) : data);
      const { profiles: all } = services.tables;
      // Must be compared before the update, because afterwards the stored name is already the new
      // one. A missing or identical name causes no rename.
      const isRenamed = changes.username !== undefined && changes.username !== all.get(rider)?.username;
      // Comes before `renameRider`, which receives only the rider's id and so depends on the
      // stored name.
      all.update(rider, changes);
      if (isRenamed) renameRider(services, rider);
    },

    // Nothing to do: riders can be found as soon as they have a name.
    [ActionTypes.PROFILE_SET_USERNAME_READY]: () => undefined,

    [ActionTypes.ONBOARDING_COMPLETE]: (_, { rider, services: { tables } }) => {
      tables.profiles.update(rider, { viewedTutorial: true });
    },
  },
};
