import type { CarePlan, CarePlanItemInfo, CarePlanLab, CarePlanPrescription, CarePlanTask } from '#/wire/src/care-plan';
import { refuse } from '../core/refuse';
import { clinicians } from '../visits/clinicians';
import { type KeptCarePlan, type Lab, type Note, type Prescription, type Task, textOf } from './care-plans';

/** The plan as its case's chat shows it. What was replaced, has its result or is done stands in the archive. */
export function toCasePlan(plan: KeptCarePlan): CarePlan {
  const replaced = ({ isReplaced = false }: Note | Prescription) => isReplaced;
  const tasks = split(plan.tasks, ({ isDone = false }) => isDone);
  const labs = split(plan.labs, ({ resultAt }) => resultAt !== undefined);
  const notes = split(plan.notes, replaced);
  const prescriptions = split(plan.prescriptions, replaced);
  const modules: CarePlan['data'] = [
    { type: 'notes', title: 'Notes', data: notes.data.map(toNote), archived: notes.archived.map(toNote) },
    { type: 'tasks', title: 'Tasks', data: tasks.data.map(toTask), archived: tasks.archived.map(toTask) },
    {
      type: 'prescriptions',
      title: 'Medications',
      data: toPrescriptions(prescriptions.data),
      archived: toPrescriptions(prescriptions.archived),
    },
    { type: 'labs', title: 'Lab tests', data: toLabs(labs.data), archived: toLabs(labs.archived) },
  ];
  return {
    id: plan.id,
    status: plan.status,
    followup_date: plan.followUp?.at,
    data: modules.filter(({ data, archived }) => data.length + archived.length > 0),
  };
}

export function toItemInfo({ tasks, labs }: KeptCarePlan, itemId: string): CarePlanItemInfo {
  const lab = labs.find(({ id, code }) => id === itemId || code === itemId);
  if (lab) return { name: lab.name, description: lab.about };
  const { subject, details } = tasks.find(({ id }) => id === itemId) ?? refuse(404, 'item_not_found');
  return { name: subject, description: details };
}

function split<Item>(items: Item[], isArchived: (item: Item) => boolean) {
  return { data: items.filter((item) => !isArchived(item)), archived: items.filter(isArchived) };
}

function toNote(note: Note) {
  return { id: note.id, provider: note.by ?? clinicians[0].name, created: toDate(note.at), content: textOf(note) };
}

function toTask({ id, at, subject, details, tags, relatedTasks, isDone }: Task): CarePlanTask {
  const status = isDone ? 'completed' : 'active';
  return { id, created: toDate(at), title: subject, description: details, tags, status, related_tasks: relatedTasks };
}

/** One for each visit that prescribed something. */
function toPrescriptions(prescriptions: Prescription[]): CarePlanPrescription[] {
  return groupBy(prescriptions, ({ at }) => at).map((together) => ({
    id: together[0]?.id ?? '',
    pharmacy: toPharmacy(together[0]),
    medications: together.map(({ code, name, dosage, instructions }) => ({ code, name, dosage, instructions })),
  }));
}

function toPharmacy({ pharmacy }: Partial<Prescription> = {}) {
  return pharmacy && { name: pharmacy.name, address: `${pharmacy.line1}, ${pharmacy.city}` };
}

/** One for each laboratory's order. */
function toLabs(labs: Lab[]): CarePlanLab[] {
  return groupBy(labs, ({ orderId }) => orderId).map((ordered) => ({
    id: ordered[0]?.orderId ?? '',
    performer: { name: ordered[0]?.performer ?? '' },
    labs: ordered.map(({ code, name, at }) => ({ code, name, created: toDate(at) })),
  }));
}

function groupBy<Item>(items: Item[], keyOf: (item: Item) => unknown): Item[][] {
  return [...new Set(items.map(keyOf))].map((key) => items.filter((item) => keyOf(item) === key));
}

const toDate = (at: number) => new Date(at).toISOString();
