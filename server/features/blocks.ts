/*
 * Stores a block as one relation from the blocking rider to the blocked one. The list therefore
 * looks for the rider on either side.
 */
import { ActionTypes } from '../../src/model/commands';
import type { Block } from '../../src/model/records';
import { asText } from '../core/data';
import type { Feature } from '../core/feature';
import { Refusal } from '../core/http';
import { putRelation, relationId } from '../core/tables';
import { summaryOf } from './summaries';

/** Blocking riders. It works both ways: neither sees the other. */
export const blocks: Feature = {
  requests: {
    'GET api/v1/profiles/blocks': ({ rider, services }): Block[] =>
      services.tables.blocks
        .filter(({ source, sink }) => source === rider || sink === rider)
        .map(({ source, sink }) => ({
          source: summaryOf(services, source),
          sink: summaryOf(services, sink),
        })),
  },
  commands: {
    [ActionTypes.BLOCK]: (data, { rider, services: { tables, now } }) => {
      const sink = asText(data.sink);
      if (sink === rider || !tables.profiles.has(sink)) throw new Refusal(404, 'profile_not_found');
      putRelation(tables.blocks, { source: rider, sink, createdAt: now() });
      // Follows end in both directions, and unblocking does not bring them back. Deleting a
      // relation that does not exist does nothing.
      tables.follows.delete(relationId(rider, sink));
      tables.follows.delete(relationId(sink, rider));
    },

    [ActionTypes.UNBLOCK]: ({ sink }, { rider, services: { tables } }) => {
      // Removes only the rider's own block; one that the other rider has placed remains in force.
      tables.blocks.delete(relationId(rider, asText(sink)));
    },
  },
};
