import { defineClient } from '#/http-client/src/define-client';

export const { init: initSalesforceClient, getApi } = defineClient('API Salesforce service client');
