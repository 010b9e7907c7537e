import axios, { type AxiosInstance, type AxiosResponse } from 'axios';
import { buildRequest, type Configuration, type RequestArguments } from './build-request';
import type { Operation } from './operation';
import type { ArgumentsOf, BodyOf } from './signatures';

/** A reserved name that never resolves: a token must not go to a host that nobody chose. */
const BASE_PATH = 'https://patient-service.invalid';

type RequestFunction<Body> = (client?: AxiosInstance, basePath?: string) => Promise<AxiosResponse<Body>>;

type Calls<Name extends string> = { [N in Name]: (...values: ArgumentsOf<N>) => Promise<AxiosResponse<BodyOf<N>>> };

type Settings = [configuration?: Configuration, basePath?: string, client?: AxiosInstance];

/** The four forms in which a group offers its operations, from the inside out. */
interface Group<Name extends string> {
  /** Builds requests. */
  paramCreator(configuration?: Configuration): {
    [N in Name]: (...values: ArgumentsOf<N>) => Promise<RequestArguments>;
  };
  /** Builds requests that send themselves when they are given a client. */
  fp(configuration?: Configuration): {
    [N in Name]: (...values: ArgumentsOf<N>) => Promise<RequestFunction<BodyOf<N>>>;
  };
  factory(...settings: Settings): Calls<Name>;
  Api: new (...settings: Settings) => BaseAPI & Calls<Name>;
}

export class BaseAPI {
  constructor(
    readonly configuration?: Configuration,
    readonly basePath?: string,
    readonly client?: AxiosInstance,
  ) {}
}

export function defineGroup<Name extends string>(table: Record<Name, Operation>): Group<Name>;
export function defineGroup(table: Record<string, Operation>): unknown {
  const rows = Object.entries(table).sort(([one], [other]) => (one < other ? -1 : 1));

  function offer<Result>(configuration: Configuration | undefined, finish: (request: RequestArguments) => Result) {
    return Object.fromEntries(
      rows.map(([name, operation]) => [
        name,
        (...values: unknown[]) => buildRequest(name, operation, values, configuration).then(finish),
      ]),
    );
  }

  const factory = (...[configuration, basePath, client]: Settings) =>
    offer(configuration, (request) => createRequestFunction(request)(client, basePath));

  return {
    paramCreator: (configuration?: Configuration) => offer(configuration, (request) => request),
    fp: (configuration?: Configuration) => offer(configuration, createRequestFunction),
    factory,
    Api: class extends BaseAPI {
      constructor(...settings: Settings) {
        super(...settings);
        Object.assign(this, factory(...settings));
      }
    },
  };
}

function createRequestFunction({ url, options }: RequestArguments): RequestFunction<unknown> {
  return (client = axios, basePath = BASE_PATH) => client.request({ ...options, url: basePath + url });
}
