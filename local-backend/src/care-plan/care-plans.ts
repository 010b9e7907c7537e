import type { StatusEnum, TaskStatusUpdate } from '#/wire/src/care-plan';
import { clock } from '../core/clock';
import { refuse } from '../core/refuse';
import { seeded } from '../core/seeded';
import type { Store } from '../maps/stores';
import { type Account, memberOf } from '../people/accounts';
import { clinicians } from '../visits/clinicians';
import { seedCarePlans } from './seed-care-plans';

/** What the clinicians have ordered in one medical case. Every listing of it is made from this record. */
export interface KeptCarePlan {
  id: string;
  ownerId: string;
  memberId: string;
  caseId: string;
  /** What the member came for, "weight-management" for instance. */
  complaint: string;
  status: StatusEnum;
  followUp?: { at: number; intentId?: string };
  notes: Note[];
  prescriptions: Prescription[];
  labs: Lab[];
  imagings: Imaging[];
  referrals: Referral[];
  tasks: Task[];
}

export interface Ordered {
  id: string;
  at: number;
  /** "Dr. Amy Chen"; the member's own clinician when absent. */
  by?: string;
}

/** "Dr. Nina Patel" signs as "Nina Patel, MD". */
export const signatureOf = ({ by = clinicians[0].name }: Pick<Ordered, 'by'>) => ({
  name: by.replace('Dr. ', ''),
  certAbbreviations: 'MD',
});

/** Notes give way to those of the case's next visit, and a prescription when it is renewed or taken back. */
interface Replaceable extends Ordered {
  isReplaced?: boolean;
}

export interface Note extends Replaceable {
  advice: Advice[];
}

export interface Advice {
  title?: string;
  /** Markdown. */
  texts: string[];
  /** The prescribed one that the texts name. */
  medicine?: string;
}

export function textOf({ advice }: Note): string {
  return advice.map(({ title, texts }) => [...(title ? [`**${title}**`] : []), ...texts].join('\n')).join('\n\n');
}

export interface Prescription extends Replaceable {
  code: string;
  name: string;
  dosage: string;
  quantity: string;
  instructions: string;
  /** Of the child for whom the dose was chosen. */
  kilograms?: number;
  /** Absent until one is chosen. */
  pharmacy?: PickUpPlace;
  isPickedUp?: boolean;
}

export type PickUpPlace = Pick<Store, 'name' | 'line1' | 'city' | 'state' | 'zipCode'>;

export interface Lab extends Ordered {
  /** What was ordered together for one laboratory. */
  orderId: string;
  code: string;
  name: string;
  about: string;
  performer: string;
  resultAt?: number;
}

export interface Imaging extends Ordered {
  name: string;
}

export interface Referral extends Ordered {
  specialist: string;
}

export interface Task extends Ordered {
  subject: string;
  details: string;
  tags: string[];
  /** Done together with this one. */
  relatedTasks?: string[];
  isDone?: boolean;
}

export const carePlans = seeded<KeptCarePlan[]>(() => seedCarePlans(clock.now()));

export function carePlanOfCase(caseId: string): KeptCarePlan | undefined {
  return carePlans.current.find((plan) => plan.caseId === caseId);
}

/** The caller's own plan. Anybody else's doesn't exist for them. */
export function carePlanOf(account: Account, id: string | undefined): KeptCarePlan {
  const own = carePlans.current.find((plan) => plan.id === id && plan.ownerId === account.user._id);
  return own ?? refuse(404, 'care_plan_not_found');
}

/** One member's plans, the account holder's when nobody is named. */
export function carePlansFor(account: Account, patientId?: string): KeptCarePlan[] {
  const { id } = memberOf(account, patientId);
  return carePlans.current.filter((plan) => plan.ownerId === account.user._id && plan.memberId === id);
}

/** By this task the clinic learns that a member has what was prescribed. */
export const PICK_UP = 'Pick up your prescription';

/** All or nothing: one task that can't be changed refuses the others, too. */
export function updateTasks({ status, tasks, prescriptions }: KeptCarePlan, updates: unknown): void {
  if (status !== 'active') refuse(409, 'care_plan_not_active');
  if (!Array.isArray(updates)) refuse(400, 'not_a_list');
  const changes = updates.map((update: Partial<TaskStatusUpdate>) => {
    if (update.status !== 'completed' && update.status !== 'active') refuse(400, 'unknown_status');
    const task = tasks.find(({ id }) => id === update.id) ?? refuse(404, 'task_not_found');
    return { task, isDone: update.status === 'completed' };
  });
  for (const { task, isDone } of changes) {
    task.isDone = isDone;
    if (task.subject !== PICK_UP) continue;
    for (const prescription of prescriptions) if (prescription.pharmacy) prescription.isPickedUp = isDone;
  }
}

/** What the patient is to take by one case's plan. */
export function prescribedIn({ caseId }: { caseId: string }): Prescription[] {
  return carePlanOfCase(caseId)?.prescriptions.filter(({ isReplaced }) => !isReplaced) ?? [];
}
