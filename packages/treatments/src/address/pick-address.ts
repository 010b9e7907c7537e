import { NavService } from '#/navigation/src/nav-service';
import { showUntilDone } from '#/navigation/src/show-until-done';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import type { TreatmentType } from '#/wire/src/treatments';
import type { Address } from '#/wire/src/users';
import { AddressPickerDefaultImpl } from './address-picker-model';

/** Nothing when the member leaves without choosing one. */
export async function pickAddress(treatmentType: TreatmentType): Promise<Address | undefined> {
  const intro = Container.getInstance(Ids.Content).getString('addressManagement.picker.intro');
  const picker = await showUntilDone<Address>(({ onDone }) =>
    NavService.navigate(Routes.AddressPicker, { model: new AddressPickerDefaultImpl(onDone, intro, treatmentType) }),
  );
  picker?.leave();
  return picker?.result;
}
