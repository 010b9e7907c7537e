import { newId } from '../../core/new-id';
import { refuse } from '../../core/refuse';
import { seeded } from '../../core/seeded';
import { acceptCode } from '../../people/login-codes';

/** Where the code of each started flow went. */
const flows = seeded(() => new Map<string, string>());

export interface FlowConfirmation {
  code: string;
  flowId: string;
}

export function startFlow(contact: string): string {
  const flowId = newId('flow');
  flows.current.set(flowId, contact);
  return flowId;
}

/** Accepts the code and says whose contact it was. */
export function finishFlow({ code, flowId = '' }: Partial<FlowConfirmation>): string {
  const contact = flows.current.get(flowId) ?? refuse(400, 'expired');
  acceptCode(contact, code);
  return contact;
}
