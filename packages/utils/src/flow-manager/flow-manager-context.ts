import { createContext } from 'react';
import type { FlowRecord } from '#/wire/src/visits';

/** Preparations that the server leads a member through, one step after the other. */
export const FlowNames = {
  /** The registration before a visit. */
  INTAKE: 'intake',
  /** The identity check before the medical history is synchronised. */
  MEDICAL_HISTORY_SYNC_PREP: 'medicalHistorySyncPrep',
} as const;
export type FlowNames = (typeof FlowNames)[keyof typeof FlowNames];

export interface FlowManagerContextType {
  /** Takes up the chat's flow, or starts one. */
  activate(
    chatId: string,
    flowName: FlowNames,
    onDone?: (...results: unknown[]) => unknown,
    onCancel?: () => unknown,
  ): Promise<FlowRecord & { isExistingFlow: boolean }>;
  completeStage(stepName: string, eventFields?: Record<string, unknown>): Promise<FlowRecord>;
  completeAllStages(flowName: FlowNames): Promise<void>;
  /** Opens the screen of the next step. Does nothing once every step is done. */
  nextStage(): Promise<void>;
  onDone(...results: unknown[]): unknown;
  onCancel(): unknown;
  /** From 0 up to below 1. */
  getCompletion(): number;
  getChatId(): string;
  getCaseId(): string;
  getFlowName(): string | undefined;
}

/** A screen outside the provider sees an empty record. */
export const FlowManagerContext = createContext<Partial<FlowManagerContextType>>({});
