import { buildConfiguration } from '#/platform/src/configuration';

type GetToken = () => Promise<string>;

/** Longer than the service holds a request for events open. A connection that died silently ends here. */
const TIMEOUT = 40_000;

/** Requests to the video service in the connected user's name. */
export class Signalling {
  private token: Promise<string> | undefined;
  private readonly running = new Set<AbortController>();
  private isEnded = false;

  constructor(
    private readonly apiKey: string,
    private readonly getToken: GetToken,
  ) {}

  async request<Reply>(method: string, path: string, body?: object): Promise<Reply> {
    const response = await this.send(method, path, body);
    if (response.status !== 401) return read(response);
    this.token = undefined;
    return read(await this.send(method, path, body));
  }

  /** What is under way is given up, and only goodbyes are still sent: the others are not to wait for somebody who has gone. */
  end(): void {
    this.isEnded = true;
    for (const controller of this.running) controller.abort();
  }

  private async send(method: string, path: string, body?: object): Promise<Response> {
    const address = buildConfiguration.ZELK_VIDEO_URL;
    if (!address) throw new Error('No video service is configured');
    this.token ??= this.getToken();
    const token = await this.token.catch((error) => {
      this.token = undefined;
      throw error;
    });
    const isGoodbye = method === 'DELETE';
    if (this.isEnded && !isGoodbye) throw new Error('The user is no longer connected');
    const controller = new AbortController();
    if (!isGoodbye) this.running.add(controller);
    const timer = setTimeout(() => controller.abort(), TIMEOUT);
    try {
      return await fetch(address + path, {
        method,
        headers: { authorization: `Bearer ${token}`, 'x-api-key': this.apiKey, 'content-type': 'application/json' },
        body: body && JSON.stringify(body),
        signal: controller.signal,
      });
    } finally {
      clearTimeout(timer);
      this.running.delete(controller);
    }
  }
}

async function read<Reply>(response: Response): Promise<Reply> {
  if (!response.ok) throw new Error(`The video service answered ${response.status}`);
  return response.json();
}
