import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import axios from 'axios';
import { carePlanService } from '#/care-plan/src/api/care-plan-service';
import { api } from '#/drelmpy-http-api-client/src/api';
import { paymentsService } from '#/payments/src/api/payments-client';
import { prescribeMe } from '#/prescribe-me-client/src/prescribe-me';
import { getClientFHIRR4Api, getClientV1Api, getClientV2Api } from '#/salesforce-service/src/api-objects';
import { patientService } from '#/salesforce-service/src/patient-service';
import { accountClient } from '#/vadaderovuz/src/account-client';
import { accountsService } from '#/vadaderovuz/src/accounts-service';
import { flowManager } from '#/vadaderovuz/src/flow-manager';
import { identity } from '../api/identity';

const PACKAGES = join(__dirname, '../../..');

/** Repeated, they leave what the first one has left. */
const REPEATABLE = ['GET', 'PUT', 'DELETE'];

/** What the app asks its services to make or do: by the operation's name, the request with some value in each place. */
export async function findChangingOperations(): Promise<Map<string, string>> {
  const accounts = [accountClient, accountsService, identity, flowManager];
  const records = [patientService, getClientV1Api(), getClientV2Api(), getClientFHIRR4Api(), carePlanService];
  const services = [...accounts, ...records, api, paymentsService, prescribeMe];
  const used = namesInUse();
  const operations = services.flatMap((service) => Object.entries<unknown>({ ...service }));
  const changing = new Map<string, string>();
  for (const [name, operation] of operations) {
    if (typeof operation !== 'function' || !used.has(name)) continue;
    // A few take a record in a later place, and send nothing when it is a text.
    for (const places of [2, 9]) {
      const request = await requestOf(() => operation(...Array(places).fill('1')));
      if (request) changing.set(name, request);
    }
  }
  return changing;
}

/** The request that changes something, "POST /main/api/v2/chats"; none reaches the backend. */
async function requestOf(call: () => Promise<unknown>): Promise<string | undefined> {
  const { adapter } = axios.defaults;
  let noted: string | undefined;
  axios.defaults.adapter = async (config) => {
    const method = config.method?.toUpperCase() ?? 'GET';
    if (!REPEATABLE.includes(method)) noted = `${method} ${new URL(axios.getUri(config)).pathname}`;
    return { data: '', status: 200, statusText: '', headers: {}, config };
  };
  try {
    await call();
  } catch {
    // The empty answer can't be read.
  } finally {
    axios.defaults.adapter = adapter;
  }
  return noted;
}

/** Whatever stands behind a dot in the app's own code. */
function namesInUse(): Set<string> {
  const files = readdirSync(PACKAGES, { recursive: true, encoding: 'utf8' });
  const own = files.filter((file) => /\.tsx?$/.test(file) && !/\.test\.tsx?$|\/test\//.test(file));
  return new Set(own.flatMap((file) => readFileSync(join(PACKAGES, file), 'utf8').match(/(?<=\.)\w+/g) ?? []));
}
