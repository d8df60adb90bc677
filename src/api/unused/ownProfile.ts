/*
 * Wraps three requests below the profile path of the API's first version: one deletes a bike by
 * its id, two put an agreement record. Each hands the response promise on to the caller, who has
 * to deal with a failure.
 */
import { Analytics, Prefixes } from '@/core/analytics';
import { Paths } from '@/model/paths';
import type { AgreementRecord } from '@/model/records';
import { type HttpResponse, http } from '../http';
import { v1ApiUrl, withIds } from '../urls';

export async function deleteBike(clientId: string): Promise<HttpResponse<void>> {
  // Logged before the request is sent, so the event also counts deletions that then fail.
  Analytics.logEvent(Prefixes.BIKE).delete().sendWithParameters({ clientId });
  return http.delete(withIds(v1ApiUrl + Paths.PROFILE + Paths.BIKE, clientId));
}

export function termsOfServiceAgreement(payload: AgreementRecord): Promise<HttpResponse<void>> {
  return http.put(`${v1ApiUrl}${Paths.PROFILE}/termsOfServiceAgreement`, { payload });
}

export function toggleMarketingOption(payload: AgreementRecord): Promise<HttpResponse<void>> {
  return http.put(`${v1ApiUrl}${Paths.PROFILE}/marketingOption`, { payload });
}
