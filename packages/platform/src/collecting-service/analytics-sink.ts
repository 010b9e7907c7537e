import { buildConfiguration } from '#/platform/src/configuration';
import { createRecordSender, type RecordSender } from './create-record-sender';

/** The way to an analytics service without its vendor's client: "mobile", "engagement", "routing" or "crashes". */
export function analyticsSink(name: string): RecordSender {
  return createRecordSender(() => {
    const address = buildConfiguration.ZELK_ANALYTICS_URL;
    return address && `${address}/${name}`;
  });
}
