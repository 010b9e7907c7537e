import { createContext, useContext } from 'react';
import type { FlowRecord } from '#/wire/src/visits';

/** Preparations that the server leads a member through, one step after the other. */
export const FlowNames = {
  /** The registration before a visit. */
  INTAKE: 'intake',
  /** The identity check before the medical history is synchronised. */
  MEDICAL_HISTORY_SYNC_PREP: 'medicalHistorySyncPrep',
} as const;
export type FlowNames = (typeof FlowNames)[keyof typeof FlowNames];

/** Server events of the registration, for steps that name their own. */
export const PRE_VISIT_PREP_EVENTS = {
  PRE_VISIT_PREP_STARTED: 'Pre Visit Prep Started',
  PRE_VISIT_PREP_STEP_COMPLETED: 'Pre Visit Prep Step Completed',
  PRE_VISIT_PREP_STEP_BYPASSED: 'Pre Visit Prep Step Bypassed',
  PRE_VISIT_PREP_COMPLETED: 'Pre Visit Prep Completed',
} as const;

/** The identity check's second result says whether the identity was confirmed. */
export type FlowEnd = (value?: boolean, personaResult?: boolean) => unknown;

/** The member left, or a step failed, of which the flow tells them. */
export type FlowCancel = (hasFailed?: boolean) => unknown;

export interface FlowManagerContextType {
  /** Takes up the chat's flow, or starts one. */
  activate(
    chatId: string,
    flowName: FlowNames,
    onDone?: FlowEnd,
    onCancel?: FlowCancel,
    memberId?: string,
  ): Promise<FlowRecord & { isExistingFlow: boolean }>;
  completeStage(stepName: string, eventFields?: Record<string, unknown>): Promise<FlowRecord>;
  completeAllStages(flowName: FlowNames): Promise<void>;
  /** Opens the screen of the next step. Does nothing once every step is done. */
  nextStage(): Promise<void>;
  onDone: FlowEnd;
  onCancel: FlowCancel;
  /** From 0 up to below 1. */
  getCompletion(): number;
  getChatId(): string;
  getCaseId(): string;
  /** Whom the flow is about: the chat's patient, or whoever was active when it began without one. */
  getMemberId(): string | undefined;
  getFlowName(): string | undefined;
}

/** A screen outside the provider sees an empty record. */
export const FlowManagerContext = createContext<Partial<FlowManagerContextType>>({});

/** For the screens of a flow, which always stand below the provider. */
export function useFlowManager(): FlowManagerContextType {
  const flow = useContext(FlowManagerContext);
  if (!isProvided(flow)) throw new Error('A screen of a flow stands outside the flow manager');
  return flow;
}

function isProvided(flow: Partial<FlowManagerContextType>): flow is FlowManagerContextType {
  return 'activate' in flow;
}
