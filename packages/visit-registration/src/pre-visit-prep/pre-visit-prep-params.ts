import type { FlowParams } from '#/utils/src/flow-manager/stage-routes';

interface RegistrationParams extends FlowParams {
  /** Of the chat that asks for the registration. */
  metadata?: { isBhChat?: boolean };
}

/** The chat gives everything flat; whoever opens one of the screens puts the rest beside its name. */
export interface PreVisitPrepParams extends RegistrationParams {
  screen?: string;
  params?: RegistrationParams & { template?: string };
}
