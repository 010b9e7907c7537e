import type { RenewablePrescription, RenewalChoice } from '#/wire/src/prescriptions';
import type { Chat } from '../chats/chat';
import { clock } from '../core/clock';
import { newId } from '../core/new-id';
import { startPlan } from './start-plan';

/** What the member has asked to renew stands in their care plan from then on, with the pharmacy that they chose. */
export function planRenewal(chat: Chat): void {
  const chosen = chat.messages.findLast(({ data }) => 'prescription_ids' in Object(data?.value));
  if (!chosen) return;
  const { prescription_ids: ids, pharmacy }: RenewalChoice = Object(chosen.data?.value);
  const offered = chat.messages.flatMap(({ data }): RenewablePrescription[] => {
    const [option] = Array.isArray(data?.options) ? data.options : [];
    return Object(option?.valueHandler?.data).prescriptions ?? [];
  });
  const plan = startPlan(chat);
  for (const { _id, rx_name, prescribable_name, quantity } of offered.filter(({ _id }) => ids.includes(_id))) {
    const [dosage = '', ...instructions] = prescribable_name.split(', ');
    plan.prescriptions.push({
      id: newId('prescription'),
      at: clock.now(),
      code: _id,
      name: rx_name,
      dosage,
      quantity: `for ${quantity} days`,
      instructions: capitalize(instructions.join(', ')),
      pharmacy: readPharmacy(pharmacy),
    });
  }
  chat.carePlanStatus = plan.status;
}

/** "name, address, zip, city, state", where the name and the address may hold commas of their own. */
function readPharmacy(pharmacy: string) {
  const [name = '', ...place] = pharmacy.split(', ');
  const [zipCode = '', city = '', state = ''] = place.splice(-3);
  return { name, line1: place.join(', '), zipCode, city, state };
}

const capitalize = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);
