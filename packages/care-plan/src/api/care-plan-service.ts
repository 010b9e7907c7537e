import { createService } from '#/http-client/src/create-service';
import { defineClient } from '#/http-client/src/define-client';
import { get, patch } from '#/http-client/src/operation';
import { path } from '#/http-client/src/path';
import type { CarePlan, CarePlanItemInfo, CarePlansResponse, StatusEnum, TaskStatusUpdate } from '#/wire/src/care-plan';

const client = defineClient('API Care Plan client');

export const initCarePlanClient = client.init;

/** What clinicians have ordered, and which of their tasks are done. */
export const carePlanService = createService(
  {
    /** The plans of a medical case. */
    getCarePlans: (caseId: string, status?: StatusEnum) =>
      get<CarePlan[]>('/v1/care-plans', { params: { status, medical_case: caseId } }),

    getCarePlanById: (planId: string) => get<CarePlan>(path`/v1/care-plan/${planId}`),

    updateTaskStatusBatch: (planId: string, updates: TaskStatusUpdate[]) =>
      patch<unknown>(path`/v1/care-plans/${planId}/tasks`, updates),

    getCarePlanItemInfo: (planId: string, itemId: string) =>
      get<CarePlanItemInfo>(path`/v1/care-plans/${planId}/info/${itemId}`),

    /** Everything planned for the account holder, one record a medical problem. */
    getCarePlansV2: () => get<CarePlansResponse>('/v2/care-plans'),
  },
  client.getApi,
);
