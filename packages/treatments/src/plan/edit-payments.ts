import { NavService } from '#/navigation/src/nav-service';
import { showUntilDone } from '#/navigation/src/show-until-done';
import { Routes } from '#/services/src/routes';
import type { TreatmentType } from '#/wire/src/treatments';

/** Asks for another card. Gives its source id, or nothing when the member leaves without one. */
export async function handleEditPayments(treatmentType: TreatmentType): Promise<string | undefined> {
  const checkout = await showUntilDone<string>(({ onDone }) =>
    NavService.navigate(Routes.TreatmentCheckout, {
      treatmentType,
      quickEdit: true,
      onSubmit: async ({ sourceId }) => onDone(sourceId),
    }),
  );
  checkout?.leave();
  return checkout?.result;
}
