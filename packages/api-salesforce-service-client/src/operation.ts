/** One row of the service's table. Callers pass the parameters by position, and after them their request options. */
export interface Operation {
  method: 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
  /** With a placeholder such as "{id}" for each path parameter. */
  path: string;
  parameters: Parameter[];
  /** Probes and webhooks go without the member's token. */
  isPublic?: boolean;
}

export interface Parameter {
  name: string;
  place: 'path' | 'query' | 'list' | 'header' | 'body';
  /** The query key or header, where it is not the parameter's name. */
  key?: string;
  isRequired?: boolean;
}

/** A bare name is a path parameter when the path has a placeholder for it, and else an optional query key. */
export type Declared = string | Parameter;

const using =
  (method: Operation['method']) =>
  (path: string, ...declared: Declared[]): Operation => ({
    method,
    path,
    parameters: declared.map((one) =>
      typeof one === 'string' && path.includes(`{${one}}`) ? required({ name: one, place: 'path' }) : toParameter(one),
    ),
  });

export const get = using('GET');
export const post = using('POST');
export const put = using('PUT');
export const patch = using('PATCH');
export const remove = using('DELETE');

export const withoutToken = (operation: Operation): Operation => ({ ...operation, isPublic: true });

/** A query key that is written once for each element. */
export const list = (name: string): Parameter => ({ name, place: 'list' });

export const body = (name: string): Parameter => ({ name, place: 'body', isRequired: true });

export const header = (name: string, key: string): Parameter => ({ name, place: 'header', key, isRequired: true });

export const required = (declared: Declared): Parameter => ({ ...toParameter(declared), isRequired: true });

export const optional = (parameter: Parameter): Parameter => ({ ...parameter, isRequired: false });

export const sentAs = (key: string, declared: Declared): Parameter => ({ ...toParameter(declared), key });

function toParameter(declared: Declared): Parameter {
  return typeof declared === 'string' ? { name: declared, place: 'query' } : declared;
}
