import { reads } from '#/http-client/src/test/reads';
import { faults } from '../../../../local-backend/src/core/faults';
import { requestLog } from '../../../../local-backend/src/core/request-log';
import { api } from '../api';
import { CHAT, MEMBER } from './ids';

export const healthRecordsCalls = {
  getMe2: async () => expect((await api.getMe2('me', MEMBER)).items[0]).toHaveProperty('title'),
  getMedicalHistoryData: () => reads(api.getMedicalHistoryData('me'), 'items'),
  ontologySearch: async () => {
    const search = () => api.ontologySearch({ q: 'a', limit: 5, family: 'allergies' }, MEMBER);
    expect((await search())[0]).toHaveProperty('value');
    faults.current = [{ path: '/main', status: 200, body: {} }];
    await expect(search()).rejects.toThrow('can not be read');
  },
  medicationSearch: async () => expect((await api.medicationSearch({ q: 'ibu', limit: 5 }))[0]).toHaveProperty('code'),
  sendBatchObservations: async () => {
    const observation = { values: ['Pupil'], question_id: 'occupation', invalidate_previous: true };
    expect(await api.sendBatchObservations([observation], MEMBER)).toHaveProperty('user');
    expect(requestLog.current.at(-1)?.query).toEqual({});
    expect(await api.sendBatchObservations([observation], MEMBER, { frame: 'me_family' })).toHaveProperty('items');
  },
  removeObservation: async () => {
    const removal = {
      pathname: 'me/observations',
      method: 'DELETE',
      search_params: { question: 'DrugExposure' },
      cdm_params: {},
    };
    expect(await api.removeObservation(removal, { frame: 'me_family' })).toHaveProperty('items');
  },
  selectMedication: () => reads(api.selectMedication([{ values: '5640' }]), 'forms', 'brands'),
  selectMedicationForm: async () =>
    expect((await api.selectMedicationForm([choice], MEMBER, { frame: 'me_family' }))[0]).toHaveProperty('dosage'),
  getMedicationFullInfo: () => reads(api.getMedicationFullInfo(undefined, '564000'), 'meds_ingredient'),
  getMedication: () => reads(api.getMedication(), 'chronic_medications'),
  addMedication: async () => expect(await addMedication()).not.toBe(''),
  updateMedication: async () =>
    api.updateMedication({ ...medication, instance_id: await addMedication(), year_of_start: 2021 }, MEMBER),
  removeMedication: async () => api.removeMedication({ instance_id: await addMedication() }, MEMBER),
  getMedicalRecord: async () => {
    const { instance_id } = await addRecord();
    expect(await api.getMedicalRecord(MEMBER, 'Allergies')).toMatchObject([{ instance_id }]);
  },
  addMedicalRecord: () => reads(addRecord(), 'instance_id'),
  updateMedicalRecord: async () => api.updateMedicalRecord({ ...(await addRecord()), text: 'Walnuts' }, MEMBER),
  removeMedicalRecord: async () => api.removeMedicalRecord(await addRecord(), MEMBER),
  saveMemberCaseNote: () => api.saveMemberCaseNote(MEMBER, 'Allergic to nuts'),
  addMeasurements: () =>
    api.addMeasurements(
      MEMBER,
      [{ effectiveDateTime: '2024-05-01T14:03:00-04:00', systolic: 120, diastolic: 80, pulse: null }],
      CHAT,
    ),
  getMemberRiskFactor: () => api.getMemberRiskFactor(MEMBER),
  addMemberRiskFactor: async () => {
    await api.addMemberRiskFactor(MEMBER, { alcohol: 1, tobacco: 0, drugs: 0 });
    expect(await api.getMemberRiskFactor(MEMBER)).toEqual({ alcohol: 1, tobacco: 0, drugs: 0 });
  },
};

const medication = {
  question_id: 'DrugExposure',
  concept_free_text: 'Ibuprofen,tablet,200mg',
  year_of_start: 2020,
  invalidate_previous: false,
  cdm_params: { family: 'medications', key: 'add' },
} as const;
const choice = { ...medication, values: '5640', form: 'Tablet' };

async function addMedication(): Promise<string> {
  await api.addMedication(medication, MEMBER);
  const { chronic_medications: kept = [] } = await api.getMedication(MEMBER);
  return kept.at(-1)?.instance_id ?? '';
}

const addRecord = () => api.addMedicalRecord({ section: 'Allergies', text: 'Nuts' }, MEMBER);
