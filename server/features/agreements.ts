/*
 * Stores each consent in the rider's profile, replacing the previous one as a whole. `asAgreement`
 * turns whatever the phone sends into a complete record, at sign-up as well.
 */
import { AgreementOptions } from '../../src/model/commands';
import type { AgreementRecord } from '../../src/model/records';
import { asNumber, asRecord, asText, type Complete } from '../core/data';
import type { Feature } from '../core/feature';

/** The riders' consent to the terms of service and to promotional mail. */
export const agreements: Feature = {
  requests: {
    'PUT api/v1/profiles/termsOfServiceAgreement': ({ rider, body, services: { tables } }) => {
      tables.profiles.update(rider, { TOSAgreements: asAgreement(asRecord(body).payload) });
    },
    'PUT api/v1/profiles/marketingOption': ({ rider, body, services: { tables } }) => {
      tables.profiles.update(rider, { marketingAgreements: asAgreement(asRecord(body).payload) });
    },
  },
};

/**
 * Never refuses input: an unknown option becomes `NONE`, a missing version 0 and an empty date
 * null. Consent is thus recorded only for an option that matches exactly.
 */
export function asAgreement(value: unknown): Complete<AgreementRecord> {
  const { agreement, version, date } = asRecord(value);
  return {
    agreement:
      Object.values(AgreementOptions).find((option) => option === agreement) ?? AgreementOptions.NONE,
    version: asNumber(version) ?? 0,
    date: asText(date) || null,
  };
}
