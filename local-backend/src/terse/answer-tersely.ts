import type { Context } from 'hono';
import { manner } from './manner';
import { tersely } from './tersely';

/** These speak a vendor's language, and not the one that is agreed on the wire. */
const OTHERS =
  /^\/($|(content|analytics|flags|live|video|maps|logs|assets|pages|card-processor|google-services|zelk-uploads)\/)/;

/** Nobody reads what these answer to a POST or a PATCH. */
const UNREAD = new RegExp(
  `/(${[
    'sources|measurements|medication|delete_medication|delete_medical_record|risk_factor|case_note|track_event',
    'close_visit_message|region|location|devices|record_exposure|enroll|metrics|resolve-incomplete|select_appointment',
    'autoRenew/(cancel|activate)|legalAgreement/[^/]+|zelk4c/patients/[^/]+|link-external|onboarding',
  ].join('|')})$`,
);

/** Nor these, to a PATCH. */
const UNREAD_CHANGE = /\/(patient|members)\/[^/]+$/;

/** Whole replies whose order says nothing. */
const UNORDERED = /\/(sources|subscriptions|addresses|catalog)$/;

export async function answerTersely(context: Context): Promise<void> {
  if (!manner.current.isTerse || OTHERS.test(context.req.path) || context.res.status >= 300) return;
  if (!context.res.headers.get('content-type')?.startsWith('application/json')) return;
  const { method, path } = context.req;
  const body = await context.res.json();
  const isUnread = UNREAD.test(path) || (method === 'PATCH' && UNREAD_CHANGE.test(path));
  const isEmpty = method !== 'GET' && (isUnread || JSON.stringify(body) === '{}');
  const said = tersely(UNORDERED.test(path) && Array.isArray(body) ? body.reverse() : body);
  context.res = isEmpty ? new Response(null) : new Response(JSON.stringify(said), context.res);
}
