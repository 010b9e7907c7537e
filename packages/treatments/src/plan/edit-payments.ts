import { NavService } from '#/navigation/src/nav-service';
import { showUntilDone } from '#/navigation/src/show-until-done';
import type { CardName } from '#/payments/src/payment-methods/payment-methods-model';
import { Routes } from '#/services/src/routes';
import type { TreatmentType } from '#/wire/src/treatments';

/**
 * Asks for another card than the present one, which is marked among the member's. Gives its source id, or nothing when the
 * member leaves without one.
 */
export async function handleEditPayments(
  treatmentType: TreatmentType,
  present?: CardName,
): Promise<string | undefined> {
  const checkout = await showUntilDone<string>(({ onDone }) =>
    NavService.navigate(Routes.TreatmentCheckout, {
      treatmentType,
      quickEdit: true,
      present,
      onSubmit: async ({ sourceId }) => onDone(sourceId),
    }),
  );
  checkout?.leave();
  return checkout?.result;
}
