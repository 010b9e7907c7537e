/*
 * Ties the request that sends a code to the one that confirms it: a started flow keeps the contact
 * under a new id, and the confirmation finds it again by that id.
 */
import { newId } from '../../core/new-id';
import { refuse } from '../../core/refuse';
import { seeded } from '../../core/seeded';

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

/**
 * Looking a flow up does not end it, so a mistyped code can be followed by another try with the
 * same id. An unknown id is refused with 400.
 */
export function contactOfFlow(flowId = ''): string {
  return flows.current.get(flowId) ?? refuse(400, 'expired');
}
