import type { EpicSyncProgress } from '#/wire/src/visits';
import { clock } from '../../core/clock';
import { newId } from '../../core/new-id';
import { seeded } from '../../core/seeded';
import { importHospitalRecords } from '../../profile/medical-histories';

/** The kinds of record, in the order in which a job imports them. */
export const STEPS = [
  'allergy',
  'condition-history',
  'medication-statement',
  'family-member-history',
  'medication',
  'practitioner',
];

const RECORDS_A_STEP = 4;
const RECORDS = STEPS.length * RECORDS_A_STEP;
const TIME_A_RECORD = 250;

/** An import of a member's records from another clinic. It runs on the clock, whether or not anybody follows it. */
export interface SyncJob {
  id: string;
  ownerId: string;
  /** Whose history gets the records. */
  memberId: string;
  status: EpicSyncProgress['status'];
  processed: number;
  /** Called after every change. */
  followers: Set<() => void>;
}

export const syncJobs = seeded<SyncJob[]>(() => []);

export function startSyncJob({ ownerId, memberId }: Pick<SyncJob, 'ownerId' | 'memberId'>): SyncJob {
  const job: SyncJob = {
    id: newId('job'),
    ownerId,
    memberId,
    status: 'inProgress',
    processed: 0,
    followers: new Set(),
  };
  syncJobs.current.push(job);
  importNext(job);
  return job;
}

/** The job fails, and its streams end without a last event. */
export function breakOff(job: SyncJob): void {
  if (job.status !== 'inProgress') return;
  job.status = 'failure';
  for (const tell of job.followers) tell();
}

export function progressOf({ status, processed }: SyncJob, asked: string[]): EpicSyncProgress {
  const steps = asked.map((step) => ({
    processed: Math.min(RECORDS_A_STEP, Math.max(0, processed - STEPS.indexOf(step) * RECORDS_A_STEP)),
    total: RECORDS_A_STEP,
  }));
  return { processed, total: RECORDS, status, steps };
}

function importNext(job: SyncJob): void {
  clock.after(TIME_A_RECORD, () => {
    if (job.status !== 'inProgress') return;
    job.processed += 1;
    if (job.processed < RECORDS) importNext(job);
    else {
      importHospitalRecords(job.memberId);
      job.status = 'success';
    }
    for (const tell of job.followers) tell();
  });
}
