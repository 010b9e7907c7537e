import { type Context, Hono } from 'hono';
import type { ChronicMedication, Measurement, Observation, RiskFactor } from '#/wire/src/profile';
import { dosagesOf, drugs, findDrug, formsOf, knowledgeOf } from '../../catalogue/drugs';
import { readLimit } from '../../catalogue/read-limit';
import { searchNames } from '../../catalogue/search';
import { chatsOf } from '../../chats/chat';
import { words } from '../../clinician/sendable';
import { comment } from '../../clinician/sendables/blood-pressure-form';
import { speak } from '../../clinician/speak';
import { newId } from '../../core/new-id';
import { readBody } from '../../core/read-body';
import { refuse } from '../../core/refuse';
import { memberOf } from '../../people/accounts';
import type { SignedIn } from '../../people/signed-in';
import { updateMember } from '../../people/update-user';
import { families } from '../../profile/families';
import {
  addMeasurements,
  answerIn,
  type HealthRecord,
  healthRecords,
  observe,
  questionIn,
  type RecordEntry,
  removeEntry,
  shownProfile,
} from '../../profile/health-records';
import { addMedication, listMedications, updateMedication, type WrittenMedication } from '../../profile/medications';
import { inLanguage } from '../../spanish/translator';

/** One member's health: of the account holder, or of the member that the path names. */
export const healthRecordRoutes = new Hono<SignedIn>();

healthRecordRoutes.on('GET', ['/me', '/medical_history_data'], (context) =>
  context.json({ data: shownProfile(recordOf(context)) }),
);

healthRecordRoutes.post('/me/observations', async (context) => {
  const record = recordOf(context);
  for (const observation of await context.req.json<Observation[]>()) observe(record, observation);
  const gender = answerIn(record, 'birth_sex');
  if (gender === 'female' || gender === 'male') updateMember(context.var.account, memberIn(context), { gender });
  return context.json(context.req.query('frame') ? { data: shownProfile(record) } : { user: context.var.account.user });
});

/** The app sends what the entry itself says of its removal. */
healthRecordRoutes.delete('/me/observations', (context) => {
  const record = recordOf(context);
  removeEntry(record, context.req.query('instance_id') ?? '');
  return context.json({ data: shownProfile(record) });
});

healthRecordRoutes.get('/search/ontology', (context) => {
  const { q, limit, family_uri: uri, family: name } = context.req.query();
  const family = families.find(({ root, family }) => root === uri || root === name || family === name);
  const terms = family?.terms ?? families.flatMap((any) => any.terms);
  const named = inLanguage(terms, context.req.header('accept-language'));
  const found = q?.trim() ? searchNames(named, q, readLimit(limit)) : [];
  return context.json({ data: found.map(({ code, name }) => ({ code, name, value: [name] })) });
});

/** Finds an ingredient by its brands and its Spanish name, too. */
healthRecordRoutes.get('/search_medication', (context) => {
  const { q, limit } = context.req.query();
  const found = q?.trim() ? searchNames(drugs, q, readLimit(limit)) : [];
  return context.json(found.map(({ code, name }) => ({ code, name })));
});

/** A typed medication has no code, and gets no forms. */
healthRecordRoutes.post('/select_medication', async (context) => {
  const [chosen] = await context.req.json<Array<{ values: unknown }>>();
  const drug = findDrug(chosen?.values);
  return context.json(drug ? { forms: formsOf(drug), brands: drug.brands } : {});
});

healthRecordRoutes.post('/select_form', async (context) => {
  const [chosen] = await context.req.json<Array<{ values: unknown; form: string }>>();
  return context.json(dosagesOf(findDrug(chosen?.values) ?? refuse(404, 'no_concept'), chosen?.form ?? ''));
});

/** A JSON text inside the JSON body. */
healthRecordRoutes.get('/medication', (context) =>
  context.json(JSON.stringify({ chronic_medications: listMedications(recordOf(context)) })),
);

healthRecordRoutes.post('/medication', async (context) => {
  addMedication(recordOf(context), await readBody<WrittenMedication>(context));
  return context.json({});
});

healthRecordRoutes.patch('/medication', async (context) => {
  updateMedication(recordOf(context), await readBody<WrittenMedication>(context));
  return context.json({});
});

healthRecordRoutes.post('/delete_medication', async (context) => {
  const { instance_id: instanceId = '' } = await readBody<ChronicMedication>(context);
  removeEntry(recordOf(context), instanceId);
  return context.json({});
});

healthRecordRoutes.get('/get_medication_full_info', (context) =>
  context.json(knowledgeOf(context.req.query('concept_id')) ?? refuse(404, 'no_concept')),
);

healthRecordRoutes.get('/risk_factor', (context) => context.json(recordOf(context).riskFactor));

healthRecordRoutes.post('/risk_factor', async (context) => {
  const { risk_factor: riskFactor = {} } = await readBody<{ risk_factor: RiskFactor }>(context);
  recordOf(context).riskFactor = riskFactor;
  return context.json({});
});

healthRecordRoutes.post('/measurements', async (context) => {
  const { measurements = [], caseId } = await readBody<{ measurements: Measurement[]; caseId: string }>(context);
  if (!measurements.every(isPlausible)) refuse(422, 'invalid_measurement');
  addMeasurements(recordOf(context), measurements);
  const chat = chatsOf(context.var.account).find((one) => one.caseId === caseId);
  // Her own form hands the readings on in its answer.
  const isAnswer = chat?.messages.at(-1)?.type === 'blood_pressure';
  if (chat?.status === 'in_progress' && !isAnswer) speak(chat, [words(comment(chat, measurements))]);
  return context.json({});
});

function isPlausible({ effectiveDateTime, systolic, diastolic, pulse }: Measurement): boolean {
  const fits = (value: number | null, lowest: number, highest: number) =>
    value === null || (Number.isInteger(value) && value >= lowest && value <= highest);
  const isComplete = Boolean(Date.parse(effectiveDateTime) && (systolic ?? diastolic ?? pulse));
  const isCrossed = systolic !== null && diastolic !== null && systolic <= diastolic;
  return isComplete && !isCrossed && fits(systolic, 40, 260) && fits(diastolic, 30, 150) && fits(pulse, 40, 480);
}

healthRecordRoutes.post('/case_note', async (context) => {
  recordOf(context).caseNote = (await readBody<{ case_note: string }>(context)).case_note;
  return context.json({});
});

healthRecordRoutes.get('/medical_record', (context) => {
  const { section } = context.req.query();
  return context.json(recordOf(context).entries.filter((entry) => !section || entry.section === section));
});

healthRecordRoutes.post('/medical_record', async (context) => {
  const entry = { ...(await readBody<RecordEntry>(context)), instance_id: newId('entry') };
  recordOf(context).entries.push(entry);
  return context.json(entry);
});

healthRecordRoutes.patch('/medical_record', async (context) => {
  const changes = await readBody<RecordEntry>(context);
  const kept = recordOf(context).entries.find(({ instance_id }) => instance_id === changes.instance_id);
  return context.json(Object.assign(kept ?? refuse(404, 'entry_not_found'), changes));
});

healthRecordRoutes.post('/delete_medical_record', async (context) => {
  const record = recordOf(context);
  const removed = await readBody<RecordEntry>(context);
  record.entries = record.entries.filter(({ instance_id }) => instance_id !== removed.instance_id);
  return context.json({});
});

function recordOf(context: Context<SignedIn>): HealthRecord {
  const { id, gender } = memberIn(context);
  const record = healthRecords.get(id);
  // What was said elsewhere is not asked again.
  if (gender) questionIn(record, 'birth_sex').value = gender;
  return record;
}

const memberIn = (context: Context<SignedIn>) => memberOf(context.var.account, context.req.param('memberId'));
