import type { AxiosRequestConfig, AxiosResponse } from 'axios';

/** A request of a service as data: a row of the service's table makes it from the caller's arguments. */
export interface Operation<Result> extends AxiosRequestConfig {
  /** Makes the result from the response; without it the result is the body. */
  read?: (response: AxiosResponse) => Result;
}

type Details<Result> = Omit<Operation<Result>, 'method' | 'url' | 'data'>;

export function get<Result>(url: string, details?: Details<Result>): Operation<Result> {
  return { ...details, method: 'get', url };
}

export function post<Result>(url: string, data?: unknown, details?: Details<Result>): Operation<Result> {
  return { ...details, method: 'post', url, data };
}

export function put<Result>(url: string, data?: unknown, details?: Details<Result>): Operation<Result> {
  return { ...details, method: 'put', url, data };
}

export function patch<Result>(url: string, data?: unknown, details?: Details<Result>): Operation<Result> {
  return { ...details, method: 'patch', url, data };
}

export function remove<Result>(url: string, data?: unknown, details?: Details<Result>): Operation<Result> {
  return { ...details, method: 'delete', url, data };
}
