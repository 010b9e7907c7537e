import { createBackend } from '../create-backend';

const backend = createBackend();

interface Options {
  token?: string;
  body?: unknown;
  headers?: Record<string, string>;
}

/** Asks the whole backend without a port: `send('GET /main/gosv')`. */
export async function send(operation: string, { token = '', body, headers }: Options = {}) {
  const [method = '', path = ''] = operation.split(' ');
  const response = await backend.request(`http://localhost${path}`, {
    method,
    headers: { authorization: token, ...headers },
    body: isPlain(body) ? body : JSON.stringify(body),
    redirect: 'manual',
  });
  const text = await response.text();
  const isJson = response.headers.get('content-type')?.startsWith('application/json');
  return {
    status: response.status,
    location: response.headers.get('location'),
    text,
    reply: isJson ? JSON.parse(text) : {},
  };
}

function isPlain(body: unknown): body is string | URLSearchParams | undefined {
  return body === undefined || typeof body === 'string' || body instanceof URLSearchParams;
}
