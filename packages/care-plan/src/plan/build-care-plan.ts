import type {
  CarePlan,
  CarePlanLab,
  CarePlanModule,
  CarePlanNote,
  CarePlanPrescription,
  CarePlanTask,
} from '#/wire/src/care-plan';

/** The service's task under the names that the app uses. */
export interface PlanTask extends Pick<CarePlanTask, 'id' | 'created' | 'tags' | 'status' | 'related_tasks'> {
  subject: string;
  /** Empty where there is no more to say. */
  comments: string;
}

export type PlanLab = CarePlanLab & Required<Pick<CarePlanLab, 'labs'>>;

interface Section<Type, Item> {
  type: Type;
  title: string;
  references: Item[];
  archived: Item[];
}

export type PlanSection =
  | Section<'doctorNotes', CarePlanNote>
  | Section<'labs', PlanLab>
  | Section<'prescriptions', CarePlanPrescription>
  | Section<'tasks', PlanTask>
  /** A kind that this version of the app doesn't know. */
  | Section<undefined, never>;

/** Throws where a module lacks its items: such a plan is not shown in part. */
export function createCarePlanFromResponse({ data }: CarePlan): PlanSection[] {
  return data.map(createCarePlanModule);
}

function createCarePlanModule(module: CarePlanModule): PlanSection {
  const { title } = module;
  switch (module.type) {
    case 'notes':
      return { type: 'doctorNotes', title, ...build(module, createNoteFromResponse) };
    case 'labs':
      return { type: 'labs', title, ...build(module, createLabFromResponse) };
    case 'prescriptions':
      return { type: 'prescriptions', title, ...build(module, createPrescriptionFromResponse) };
    case 'tasks':
      return { type: 'tasks', title, ...build(module, createTaskFromResponse) };
    default:
      return { type: undefined, title, references: [], archived: [] };
  }
}

function build<Item, Built>({ data, archived }: { data: Item[]; archived: Item[] }, toItem: (item: Item) => Built) {
  return { references: data.map((item) => toItem(item)), archived: archived.map((item) => toItem(item)) };
}

const createNoteFromResponse = (note: CarePlanNote): CarePlanNote => ({ ...note });

function createLabFromResponse({ labs = [], ...lab }: CarePlanLab): PlanLab {
  return { ...lab, labs };
}

function createPrescriptionFromResponse({ id, pharmacy, medications }: CarePlanPrescription): CarePlanPrescription {
  return { id, pharmacy, medications: [...medications] };
}

function createTaskFromResponse({
  id,
  created,
  title,
  description,
  tags,
  status,
  related_tasks,
}: CarePlanTask): PlanTask {
  return { id, created, subject: title, comments: description, tags, status, related_tasks };
}

/** The earlier of the two dates, in milliseconds. Zero is no date. */
export function getFollowupDateFromResponse(plan: Pick<CarePlan, 'followup_date' | 'health_review_date'>) {
  const { followup_date: followUp, health_review_date: review } = plan;
  return followUp && review ? Math.min(followUp, review) : followUp || review;
}
