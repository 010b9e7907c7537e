/*
 * Asks the member to look over the medical history, and thanks them according to whether anything
 * was added.
 */
import type { MedicalHistoryMessage, MedicalHistorySummary } from '#/wire/src/messages/medical-history';
import type { Sendable } from '../sendable';

export const medicalHistory: Sendable = {
  name: 'medical-history',
  label: 'Review of the medical history',
  askedFor: /\bmedical history\b/i,
  say: ({ caseId }) => [
    { type: 'text', data: { text: 'Please look over your medical history, and add what is missing.' } },
    {
      type: 'medical_history',
      case_id: caseId,
      data: { sections: ['conditions', 'medications', 'allergies'], sectionsData: { is_unified: true } },
    } satisfies MedicalHistoryMessage,
  ],
  hear(_, { data }) {
    // Object turns a missing answer into an empty one, so that it counts as no changes.
    const { changes = {} }: Partial<MedicalHistorySummary> = Object(data);
    // One section is enough: no conditions and two allergies added count as added.
    const hasAdded = Object.values(changes).some(({ added }) => added > 0);
    const text = hasAdded
      ? 'Thank you, I can see what you added.'
      : 'Thank you. Tell me here about any conditions, medications or allergies that I should know of.';
    return [{ type: 'text', data: { text } }];
  },
};
