interface RequestFailure {
  message?: unknown;
  name?: unknown;
  code?: unknown;
  config?: { method?: unknown; route?: unknown; url?: unknown; headers?: { 'x-drelm-request-id'?: unknown } };
  response?: { status?: unknown };
}

/**
 * What a log or a crash report may say of an error. Request errors carry their whole configuration: tokens, codes,
 * passwords, answers. Only the method, the path without ids and query, the status and the request's own id leave this
 * function.
 */
export function describeError(error: unknown): Record<string, string | number> {
  if (typeof error !== 'object' || error === null) return { message: String(error) };
  const { name, message, code, config, response }: RequestFailure = error;
  const described: Record<string, string | number> = {};
  if (typeof name === 'string') described.name = name;
  // A parser quotes the text that it could not read.
  if (typeof message === 'string' && name !== 'SyntaxError') described.message = message;
  if (typeof code === 'string' || typeof code === 'number') described.code = code;
  if (typeof config?.method === 'string') described.method = config.method.toUpperCase();
  if (typeof config?.route === 'string') described.path = config.route;
  else if (typeof config?.url === 'string') described.path = withoutIds(config.url);
  if (typeof response?.status === 'number') described.status = response.status;
  const requestId = config?.headers?.['x-drelm-request-id'];
  if (typeof requestId === 'string') described.requestId = requestId;
  return described;
}

/** "/api/v2/chats/e_Ab3…/messages?timestamp=1" becomes "/api/v2/chats/…/messages". */
export function withoutIds(url: string): string {
  const path = url.replace(/^[a-z][a-z\d+.-]*:\/\/[^/?#]*/i, '').replace(/[?#].*$/s, '');
  return path
    .split('/')
    .map((segment) => (isId(segment) ? '…' : segment))
    .join('/');
}

/** Ids hold digits or are long; so does nothing else but a version, "v2". */
function isId(segment: string): boolean {
  return (/[\d%@]/.test(segment) && !/^v\d$/.test(segment)) || segment.length > 32;
}
