import { action, makeObservable, observable, observableRef, runInAction } from 'mobx';
import { api } from '#/drelmpy-http-api-client/src/api';
import { network } from '#/platform/src/network';
import { Container } from '#/services/src/container';
import { MeasurementType } from '#/services/src/enumerations/measurements';
import { Ids } from '#/services/src/ids';
import { inThisSession } from '#/utils/src/async/session-scope';
import { createLogger } from '#/utils/src/logging/create-logger';
import { keepUnfinished, readUnfinished } from '#/utils/src/unfinished';
import type { AnsweredReading, BloodPressureData } from '#/wire/src/messages/blood-pressure';
import type { Measurement } from '#/wire/src/profile';
import { type EntryField, type Faults, findFaults, getAnswerData, hasReading, newEntry, toMeasurement } from './entry';

const log = createLogger('common-components/src/blood-pressure/blood-pressure-model');

export interface BloodPressureProps {
  memberId?: string;
  caseId?: string;
  /** Called once. Gets the readings where `data` is of the second form. */
  onDone?: (measurements?: AnsweredReading[]) => void;
  analyticsTarget?: string;
  allFieldsOptional?: boolean;
  /** Of the chat message that asks for the readings. */
  data?: BloodPressureData;
}

type Draft = Pick<BloodPressureModel, 'entry' | 'saved'>;

/**
 * Each reading is sent as soon as it is saved, and stays in the record however the form is left. A form that is left
 * unfinished opens again as it was.
 */
export class BloodPressureModel {
  entry = newEntry(new Date());
  saved: Measurement[] = [];
  faults: Faults = {};
  status: 'editing' | 'saving' | 'saved' | 'failed' | 'finished' = 'editing';

  private readonly isSameSession = inThisSession();

  constructor(private readonly props: () => BloodPressureProps) {
    makeObservable(this, {
      entry: observableRef,
      saved: observableRef,
      faults: observableRef,
      status: observable,
      takeUpDraft: action,
      change: action,
      handleOnEndEditing: action,
      handleSubmit: action,
    });
  }

  get isLocked(): boolean {
    return this.status === 'saving' || this.status === 'finished';
  }

  async takeUpDraft(): Promise<void> {
    const untouched = this.entry;
    const draft = await readUnfinished<Draft>(this.draftId);
    if (draft && this.entry === untouched) runInAction(() => Object.assign(this, draft));
  }

  change(field: EntryField, value: string): void {
    if (this.isLocked) return;
    this.entry = { ...this.entry, [field]: value };
    this.faults = { ...this.faults, [field]: undefined };
    this.status = 'editing';
    this.keepDraft();
  }

  /** A field that is merely still empty is no fault before the member saves. */
  handleOnEndEditing(field: EntryField): void {
    const fault = findFaults(this.entry, true, new Date())[field];
    if (fault) this.faults = { ...this.faults, [field]: fault };
  }

  async handleSubmit(shouldClose = false): Promise<void> {
    if (this.isLocked) return;
    const { allFieldsOptional = false } = this.props();
    const isEmpty = !hasReading(this.entry);
    if (isEmpty && this.saved.length > 0) {
      if (shouldClose) this.finish();
      return;
    }
    this.faults = findFaults(this.entry, allFieldsOptional, new Date());
    if (isEmpty && allFieldsOptional) {
      this.faults = { ...this.faults, systolic: 'missing', diastolic: 'missing' };
      return this.refuse('editing');
    }
    const faults = Object.values(this.faults);
    if (faults.length > 0) return this.refuse(faults.includes('missing') ? 'failed' : 'editing');

    this.status = 'saving';
    const measurement = toMeasurement(this.entry);
    const isSent = await this.send(measurement);
    runInAction(() => {
      if (!isSent) return this.refuse('failed');
      this.saved = [...this.saved, measurement];
      if (shouldClose) return this.finish();
      this.entry = newEntry(new Date());
      this.status = 'saved';
      this.keepDraft();
    });
  }

  get analyticsTarget(): string {
    return this.props().analyticsTarget ?? MeasurementType.BloodPressure;
  }

  private get draftId(): string {
    const { memberId, caseId } = this.props();
    return `blood pressure of ${memberId} in ${caseId}`;
  }

  private keepDraft(): void {
    if (this.isSameSession()) keepUnfinished(this.draftId, { entry: this.entry, saved: this.saved } satisfies Draft);
  }

  private async send(measurement: Measurement): Promise<boolean> {
    const { memberId, caseId } = this.props();
    try {
      if (!(await network.isConnected())) return false;
      await api.addMeasurements(memberId, [measurement], caseId);
    } catch (error) {
      log.error('The reading was not saved', error);
      return false;
    }
    void Container.getInstance(Ids.Analytics).trackMeasurementSubmitted(this.analyticsTarget, {
      measurementType: MeasurementType.BloodPressure,
    });
    return true;
  }

  private refuse(status: 'failed' | 'editing'): void {
    this.status = status;
    void Container.getInstance(Ids.Analytics).trackWidgetSubmitError(this.analyticsTarget);
  }

  private finish(): void {
    const { onDone, data } = this.props();
    this.status = 'finished';
    keepUnfinished(this.draftId, undefined);
    onDone?.(this.saved.length > 0 ? getAnswerData(this.saved, data) : undefined);
  }
}
