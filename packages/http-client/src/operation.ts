import type { AxiosRequestConfig, AxiosResponse } from 'axios';
import type { Path } from './path';

declare module 'axios' {
  interface AxiosRequestConfig {
    /** What a log may say of the path. */
    route?: string;
  }
}

/** A request of a service as data: a row of the service's table makes it from the caller's arguments. */
export interface Operation<Result> extends AxiosRequestConfig {
  /** Makes the result from the response; without it the result is the body. */
  read?: (response: AxiosResponse) => Result;
}

type Details<Result> = Omit<Operation<Result>, 'method' | 'url' | 'route' | 'data'>;

export function get<Result>(address: string | Path, details?: Details<Result>): Operation<Result> {
  return { ...details, method: 'get', ...to(address) };
}

export function post<Result>(address: string | Path, data?: unknown, details?: Details<Result>): Operation<Result> {
  return { ...details, method: 'post', ...to(address), data };
}

export function put<Result>(address: string | Path, data?: unknown, details?: Details<Result>): Operation<Result> {
  return { ...details, method: 'put', ...to(address), data };
}

export function patch<Result>(address: string | Path, data?: unknown, details?: Details<Result>): Operation<Result> {
  return { ...details, method: 'patch', ...to(address), data };
}

export function remove<Result>(address: string | Path, data?: unknown, details?: Details<Result>): Operation<Result> {
  return { ...details, method: 'delete', ...to(address), data };
}

const to = (address: string | Path) => (typeof address === 'string' ? { url: address } : address);
