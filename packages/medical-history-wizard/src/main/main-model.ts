import { MedicalHistoryRoutes as ROUTES } from '#/services/src/routes';
import { alertFailure } from '../failure-alerts';
import { getMedicationItem, type MedicationChoice, type MedicationEntry } from '../medications';
import { lookUpMedication, removeEntry } from '../section-requests';
import { getSectionItems, SECTIONS } from '../sections';
import type { StepOverrides } from '../step-models';
import type { Store } from '../store';

/** The model of a section's list. Only medications need more than the store holds. */
export class MainModel {
  constructor(readonly store: Store) {}

  /** For a medication that has no edit step. */
  async onMedicationRemove(record: MedicationEntry): Promise<void> {
    const { store } = this;
    const entries = getSectionItems(store.meSectionData, SECTIONS.MEDICATIONS);
    try {
      await removeEntry(store.metadata.member_id, SECTIONS.MEDICATIONS, getMedicationItem(entries, record));
    } catch (error) {
      return alertFailure('Error while trying to remove', error);
    }
    await store.fetchCdmMedicationData();
  }

  onMedicationEdit(record: MedicationEntry, overrides?: StepOverrides): Promise<void> {
    const { concept_id: code = '', name = '' } = record.varnelMedData?.meds_ingredient ?? {};
    return this.onMedicationSelectedItem(
      { code, name, instance_id: record.instance_id, cdmMedication: record },
      overrides,
    );
  }

  /** Looks the medication up and opens its edit step. */
  async onMedicationSelectedItem(medication: MedicationChoice, overrides?: StepOverrides): Promise<void> {
    const { router, metadata } = this.store;
    const memberId = metadata.member_id;
    const isStepOpen = router.watchStep();
    try {
      const editData = await lookUpMedication(memberId, medication);
      if (isStepOpen() && memberId === metadata.member_id) router.navigate(ROUTES.EDIT_MEDICATION, editData, overrides);
    } catch (error) {
      alertFailure('Error while trying to select a medication', error);
    }
  }
}
