/*
 * Offers a fixed catalogue of skills and lets riders keep a few of their own. Custom skills of all
 * riders share one table with `objectID` as the key, so an id belongs to whoever added it first
 * until they remove it. Input is turned into a skill by one reader, which takes the creator from
 * the session and not from the data.
 */
import { ActionTypes } from '../../src/model/commands';
import type { Skill } from '../../src/model/records';
import { asRecord, asText } from '../core/data';
import type { Feature } from '../core/feature';
import { Refusal } from '../core/http';

const MAX_CUSTOM_SKILLS = 5;
const LABEL_LENGTHS = { min: 2, max: 30 };

/** The skills that everybody can choose from. */
export const catalogueSkills = [
  'Club Owner',
  'Event Organizer',
  'Event Planner',
  'Business',
  'Clothes and Merchandise',
  'Videographer',
  'Journalist',
  'Stunter',
  'Motorcycle History',
  'Tuning',
  'Custom Modifications',
  'Painter',
  'Photographer',
  'Track Instructor',
  'Welder',
  'Builder',
  'Sales',
  'Vlogger',
  'Track Rider',
  'Instructor',
  'Mechanic',
  // The application has no translation of this one.
  'First Aid',
] as const;

export type SkillName = (typeof catalogueSkills)[number];

/** Custom skills, which riders add to the catalogue for themselves. */
export const skills: Feature = {
  commands: {
    [ActionTypes.SKILL_CUSTOM_ADD]: (data, { rider, services: { tables } }) => {
      // Set after the spread, so that it wins over whatever the rider sent.
      const skill = asSkill({ ...data, userGenerated: true }, rider);
      // The skill itself is not counted, so a rider with five can still rename one of them. A
      // sixth id finds five others and is refused.
      const others = tables.customSkills.filter(
        ({ createdBy, objectID }) => createdBy === rider && objectID !== skill?.objectID,
      );
      // An id that is still free counts as the rider's own.
      const owner = tables.customSkills.get(skill?.objectID ?? '')?.createdBy ?? rider;
      if (!skill || others.length >= MAX_CUSTOM_SKILLS || owner !== rider)
        throw new Refusal(422, 'invalid_skill');
      tables.customSkills.put(skill.objectID, skill);
    },

    [ActionTypes.SKILL_CUSTOM_REMOVE]: ({ objectID }, { rider, services: { tables } }) => {
      // Unknown ids and skills of others are passed over without an error, so a removal can be
      // repeated.
      if (tables.customSkills.get(asText(objectID))?.createdBy === rider)
        tables.customSkills.delete(asText(objectID));
    },
  },
};

/** Reads a skill from a rider's input: one of the catalogue or one of their own. */
export function asSkill(value: unknown, rider: string): Skill | null {
  const { objectID, label, userGenerated } = asRecord(value);
  const { min, max } = LABEL_LENGTHS;
  // Both limits are included: labels of 2 and of 30 characters pass.
  const isValid = asText(objectID) !== '' && asText(label).length >= min && asText(label).length <= max;
  if (!isValid) return null;
  const skill = { objectID: asText(objectID), label: asText(label) };
  // Any truthy mark is stored as 1 and anything else as 0. Only custom skills get a creator.
  return userGenerated ? { ...skill, userGenerated: 1, createdBy: rider } : { ...skill, userGenerated: 0 };
}
