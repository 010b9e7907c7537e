import { path } from '#/http-client/src/path';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';

/** Kinds of record that the import from the hospital counts one by one. */
const STEPS = [
  'allergy',
  'condition-history',
  'medication-statement',
  'family-member-history',
  'medication',
  'practitioner',
];

/** Address of the event stream that tells how far an import is; open it with `getApiRequestOptions`. */
export function getEpicSyncProgressUrl(jobId: string, patientId: string): string {
  const service = Container.getInstance(Ids.Vezodadev).getSalesforceServiceUrl();
  const query = [`patientId=${encodeURIComponent(patientId)}`, ...STEPS.map((step) => `steps=${step}`)].join('&');
  return `${service}${path`/patient/v1/jobs/${jobId}/events`.url}?${query}`;
}

/** The event stream takes the bare token. */
export async function getApiRequestOptions(): Promise<{ headers: { Authorization: string } }> {
  const token = await Container.getInstance(Ids.TokenProvider).getToken();
  return { headers: { Authorization: token ?? '' } };
}
