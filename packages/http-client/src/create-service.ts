import type { HttpClient } from './create-http-client';
import type { Operation } from './operation';
import { unreadableAnswer } from './unreadable-answer';

/** A service's operations by name, each a function from the caller's arguments to the request. */
type OperationTable = Record<string, (...args: never[]) => Operation<unknown>>;

/** The same functions as callers see them: they send the request and resolve with its result. */
export type Service<Table extends OperationTable> = {
  [Name in keyof Table]: (...args: Parameters<Table[Name]>) => Promise<ResultOf<ReturnType<Table[Name]>>>;
};

type ResultOf<Request> = Request extends Operation<infer Result> ? Result : never;

export function createService<Table extends OperationTable>(table: Table, getClient: () => HttpClient): Service<Table>;
export function createService(table: OperationTable, getClient: () => HttpClient) {
  return Object.fromEntries(
    Object.entries(table).map(([name, describe]) => [
      name,
      async (...args: never[]) => perform(getClient(), describe(...args)),
    ]),
  );
}

async function perform<Result>(client: HttpClient, { read, ...request }: Operation<Result>): Promise<Result> {
  const response = await client.request(request);
  if (!read) return response.data;
  try {
    return read(response);
  } catch {
    throw unreadableAnswer(response.config);
  }
}
