import type { AxiosRequestConfig } from 'axios';
import type { Operation, Parameter } from './operation';

export interface RequestOptions extends Omit<AxiosRequestConfig, 'headers'> {
  headers?: Record<string, string>;
}

export interface Configuration {
  /** Read for every request: make it a getter where the token changes. */
  accessToken?: string | Promise<string>;
  /** For every request. A call's own options win over them. */
  baseOptions?: RequestOptions;
  isJsonMime?: (mediaType: string) => boolean;
}

export interface RequestArguments {
  /** Path and query, without scheme and host. */
  url: string;
  options: RequestOptions;
}

type Argument = Parameter & { value: unknown };

/** Makes the request of one call. `values` are the operation's parameters in their order, then the call's options. */
export async function buildRequest(
  name: string,
  operation: Operation,
  values: unknown[],
  configuration: Configuration = {},
): Promise<RequestArguments> {
  const given = operation.parameters.map((parameter, position) => ({ ...parameter, value: values[position] }));
  for (const { name: parameter, isRequired, value } of given) {
    if (isRequired) assertParamExists(name, parameter, value);
  }
  const url = fillPath(name, operation.path, given) + toQuery(given);
  const body = given.find(({ place }) => place === 'body');
  const { baseOptions = {} } = configuration;
  const last = values[given.length];
  const callOptions: RequestOptions = typeof last === 'object' && last !== null ? last : {};

  const headers = mergeHeaders(
    operation.isPublic ? {} : await bearerHeader(configuration),
    body && { 'Content-Type': 'application/json' },
    ...given.filter(({ place }) => place === 'header').map(({ key = '', value }) => ({ [key]: String(value) })),
    baseOptions.headers,
    callOptions.headers,
  );
  const options: RequestOptions = { method: operation.method, route: operation.path, ...baseOptions, ...callOptions };
  const data = body && { data: serializeDataIfNeeded(body.value ?? {}, headers, configuration) };
  return { url, options: { ...options, headers, ...data } };
}

function assertParamExists(operation: string, parameter: string, value: unknown): void {
  if (!isPresent(value)) throw new Error(`Required parameter ${parameter} was absent when calling ${operation}`);
}

function fillPath(operation: string, template: string, given: Argument[]): string {
  return template.replace(/\{(\w+)\}/g, (_, name: string) => {
    const segment = String(given.find((argument) => argument.name === name)?.value);
    // Dots survive the encoding and would lead to another route. Ids also come from links.
    if (segment === '.' || segment === '..') throw new Error(`Parameter ${name} of ${operation} is no path segment`);
    return encodeURIComponent(segment);
  });
}

/** Written by hand: the `URLSearchParams` of the phones' script engine is incomplete. */
function toQuery(given: Argument[]): string {
  const pairs = given
    .filter(({ place, value }) => place === 'query' || (place === 'list' && value))
    .flatMap(({ name, key = name, value }) =>
      [value]
        .flat()
        .filter(isPresent)
        .map((element) => `${formEncode(key)}=${formEncode(String(element))}`),
    );
  return pairs.length ? `?${pairs.join('&')}` : '';
}

function formEncode(text: string): string {
  return encodeURIComponent(text)
    .replace(/[!'()~]/g, (mark) => `%${mark.charCodeAt(0).toString(16).toUpperCase()}`)
    .replaceAll('%20', '+');
}

async function bearerHeader({ accessToken }: Configuration): Promise<Record<string, string>> {
  return accessToken === undefined ? {} : { Authorization: `Bearer ${await accessToken}` };
}

/** A later header replaces an earlier one of the same name in any spelling. */
function mergeHeaders(...layers: Array<Record<string, string> | undefined>): Record<string, string> {
  const all = layers.flatMap((layer = {}) => Object.entries(layer));
  return Object.fromEntries(new Map(all.map((header) => [header[0].toLowerCase(), header])).values());
}

function serializeDataIfNeeded(value: unknown, headers: Record<string, string>, configuration: Configuration): unknown {
  const { isJsonMime = (mediaType: string) => mediaType.includes('json') } = configuration;
  const [, mediaType = ''] = Object.entries(headers).find(([name]) => name.toLowerCase() === 'content-type') ?? [];
  return typeof value !== 'string' && isJsonMime(mediaType) ? JSON.stringify(value) : value;
}

function isPresent(value: unknown): boolean {
  return value !== undefined && value !== null;
}
