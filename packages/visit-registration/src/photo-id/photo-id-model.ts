import { makeObservable, observable, observableRef, runInAction } from 'mobx';
import { scan } from '#/common-components/src/photo-upload/document-scan/scan';
import type { IdScanResult } from '#/common-components/src/photo-upload/document-scan/scan-record';
import { api } from '#/drelmpy-http-api-client/src/api';
import { device } from '#/platform/src/device';
import { patientService } from '#/salesforce-service/src/patient-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import { isProdEnvironment } from '#/utils/src/configuration/environment';
import { dayjs } from '#/utils/src/dates/dayjs';
import { parseDate } from '#/utils/src/dates/parse-date';
import { toCalendarDay } from '#/utils/src/dates/to-calendar-day';
import { uploadBase64 } from '#/utils/src/files/upload-base64';
import { govtIdSystem } from '#/utils/src/flow-manager/identifiers';
import { createLogger } from '#/utils/src/logging/create-logger';

const log = createLogger('visit-registration/src/photo-id/photo-id-model');
const DETAILS = { errorClass: 'PhotoIdScan', context: 'upload scanned ID' };

/** How far the birth date on the document is from the one that the profile has. */
export type Mismatch = 'NONE' | 'MINOR' | 'SIGNIFICANT';

/** An emulator has no camera for a document, so test builds take this one there. */
const TEST_IDENTITY: ScannedId = {
  firstName: 'Alex',
  lastName: 'Sample',
  street: '123 Main St',
  city: 'Columbus',
  state: 'OH',
  zipCode: '43215',
  sex: 'F',
  dob: new Date(1990, 3, 23),
  expirationDate: new Date(2040, 3, 23),
};

type ScannedId = Omit<IdScanResult, 'image'> & { image?: string };

/** One scan of a document. Everything in it comes from the same card. */
export class PhotoIdModel {
  document: ScannedId | undefined = undefined;
  /** "unsent" is the one that needs no other scan. */
  problem: 'unreadable' | 'expired' | 'unsent' | undefined = undefined;

  private mismatch: Mismatch = 'NONE';
  private readonly usesTestIdentity =
    device.isEmulator && !isProdEnvironment(Container.getInstance(Ids.Vezodadev).getEnvironment());

  constructor() {
    makeObservable(this, { document: observableRef, problem: observable });
  }

  get canSend(): boolean {
    const hasPictures = this.usesTestIdentity || (this.document?.image && this.document.backImage);
    return Boolean(this.document && hasPictures && (!this.problem || this.problem === 'unsent'));
  }

  /** A scan that was left, or that read nothing, keeps what an earlier one read. */
  scan = oneRunAtATime(async (): Promise<void> => {
    try {
      const scanned = this.usesTestIdentity ? TEST_IDENTITY : await scan({ scanBothSides: true });
      if (!scanned?.lastName && this.document) return;
      if (!isReadable(scanned)) throw new Error('The scan lacks a name or a date');
      const mismatch = await this.compareBirthDate(scanned.dob);
      runInAction(() => this.take(scanned, mismatch));
    } catch (error) {
      log.error('scanError', error, DETAILS);
      runInAction(() => (this.problem = 'unreadable'));
    }
  });

  /**
   * Stores the front, and only then refers to it: the profile's photo and the identifier must name one that exists.
   * Gives nothing when it failed.
   */
  send = oneRunAtATime(async (): Promise<Mismatch | undefined> => {
    const { document } = this;
    if (!document || !this.canSend) return undefined;
    runInAction(() => (this.problem = undefined));
    try {
      const { upload_url, id } = await api.getUploadPhotoURL();
      if (document.image) await uploadBase64(upload_url, document.image);
      await patientService.updateUserPatientProfile({
        zelk5CphotoIdGoogleDataAcId: id,
        ...(!this.usesTestIdentity && { personBirthdate: toCalendarDay(document.dob) }),
      });
      const period = { end: toCalendarDay(document.expirationDate) };
      await patientService.postIdentifiers([{ system: govtIdSystem, value: id, period }]);
      return this.mismatch;
    } catch (error) {
      log.error('notifyLog', error, DETAILS);
      runInAction(() => (this.problem = 'unsent'));
      return undefined;
    }
  });

  private take(document: ScannedId, mismatch: Mismatch): void {
    this.document = document;
    this.mismatch = mismatch;
    const isExpired = dayjs(document.expirationDate).isBefore(dayjs(), 'day');
    this.problem = document.sex ? (isExpired ? 'expired' : undefined) : 'unreadable';
  }

  private async compareBirthDate(dob: Date): Promise<Mismatch> {
    const { data } = await patientService.getUserPatientProfile();
    const { mismatch, months } = compareBirthDates(dob, parseDate(toCalendarDay(data.personBirthdate)));
    if (!device.isEmulator) {
      const user_id = Container.getInstance(Ids.UserProvider).userId;
      log.info('Age check:', { user_id, differenceMonths: months, mismatch });
    }
    return mismatch;
  }
}

export function compareBirthDates(scanned: Date, known: Date | undefined): { mismatch: Mismatch; months: number } {
  const months = known ? Math.abs(dayjs(scanned).diff(known, 'month', true)) : 0;
  return { months, mismatch: months === 0 ? 'NONE' : months < 1 ? 'MINOR' : 'SIGNIFICANT' };
}

function isReadable(scanned: Partial<ScannedId> | undefined): scanned is ScannedId {
  return Boolean(scanned?.lastName && scanned.dob && scanned.expirationDate);
}
