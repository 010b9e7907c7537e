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
      return { type: 'doctorNotes', title, references: [...module.data], archived: [...module.archived] };
    case 'labs':
      return { type: 'labs', title, references: module.data.map(toLab), archived: module.archived.map(toLab) };
    case 'prescriptions':
      return {
        type: 'prescriptions',
        title,
        references: module.data.map(toPrescription),
        archived: module.archived.map(toPrescription),
      };
    case 'tasks':
      return { type: 'tasks', title, references: module.data.map(toTask), archived: module.archived.map(toTask) };
    default:
      return { type: undefined, title, references: [], archived: [] };
  }
}

function toLab({ labs = [], ...lab }: CarePlanLab): PlanLab {
  return { ...lab, labs };
}

function toPrescription({ id, pharmacy, medications }: CarePlanPrescription): CarePlanPrescription {
  return { id, pharmacy, medications: [...medications] };
}

function toTask({ id, created, title, description, tags, status, related_tasks }: CarePlanTask): PlanTask {
  return { id, created, subject: title, comments: description, tags, status, related_tasks };
}

/** The earlier of the two dates, in milliseconds. Zero is no date. */
export function getFollowupDateFromResponse(plan: Pick<CarePlan, 'followup_date' | 'health_review_date'>) {
  const { followup_date: followUp, health_review_date: review } = plan;
  return followUp && review ? Math.min(followUp, review) : followUp || review;
}
