/*
 * Wraps the community guidelines as a dated version, and offers them as a component, as copy and
 * as a version number, all read from one adapter.
 */
import { agreement, GuidelinesAdapter } from '../agreementDocument';
import { documentComponent } from '../documentComponent';
import { communityGuidelines } from './communityGuidelines';

/** The settings open the guidelines on the web site instead. */
export const guidelinesVersions = { v1: agreement(1, '2020-01-09', communityGuidelines) };

export const guidelinesAdapter = new GuidelinesAdapter(guidelinesVersions.v1);
export const LegalGuidelinesComponent = documentComponent(guidelinesAdapter);
export const getGuidelinesCopy = () => guidelinesAdapter.getCopy();
export const getGuidelinesVersion = () => guidelinesAdapter.getVersion();
