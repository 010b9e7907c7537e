import { logCollection } from '#/platform/src/log-collection';
import { network } from '#/platform/src/network';
import type { CallEvent, CallEvents, CallRecord } from '#/wire/src/video';
import { Listeners } from '../../listeners';
import { Subject } from '../subject';
import type { CallQuery, VideoCall, VideoClient, VideoEvent } from '../types';
import { Signalling } from './signalling';
import { WebRtcCall } from './web-rtc-call';

const PAUSE_AFTER_FAILURE = 2000;

/** Speaks to the video service at the configured address: requests, and one that is always held open for events. */
export class WebRtcClient implements VideoClient {
  readonly calls = new Subject<VideoCall[]>([]);
  private readonly listeners = new Listeners<VideoEvent>();
  private readonly held = new Map<string, WebRtcCall>();
  private readonly watched = new Set<string>();
  private userId: string | undefined;
  private connection: { signalling: Signalling; isReady: boolean; hasEvents: boolean; isOnline: boolean } | undefined;
  private stopWatchingNetwork = () => {};

  constructor(private readonly apiKey: string) {}

  async connectUser({ id }: { id: string }, getToken: () => Promise<string>): Promise<void> {
    await this.disconnectUser();
    this.userId = id;
    const signalling = new Signalling(this.apiKey, getToken);
    const connection = { signalling, isReady: false, hasEvents: true, isOnline: true };
    this.connection = connection;
    const { next } = await signalling.request<CallEvents>('GET', '/events');
    if (this.connection !== connection) throw new Error('The user is no longer connected');
    connection.isReady = true;
    const subscription = network.addListener((isOnline) => {
      connection.isOnline = isOnline;
      this.tellCalls();
    });
    this.stopWatchingNetwork = () => subscription.remove();
    void this.follow(connection, next);
  }

  async disconnectUser(): Promise<void> {
    const { connection } = this;
    if (!connection) return;
    this.watched.clear();
    this.calls.next([]);
    // Nobody waits for the goodbyes: without a network they take long, and the service notices the silence.
    for (const call of [...this.held.values()]) call.leave().catch((error) => report('A call was not left', error));
    this.held.clear();
    this.stopWatchingNetwork();
    this.connection = undefined;
    connection.signalling.end();
  }

  isConnected(): boolean {
    return !!this.connection?.isReady;
  }

  addListener(listener: (event: VideoEvent) => void) {
    return this.listeners.add(listener);
  }

  async queryCalls({ watch, ...query }: CallQuery): Promise<{ calls: VideoCall[] }> {
    const { connection } = this;
    const { calls: records } = await this.request<{ calls: CallRecord[] }>('POST', '/calls/query', query);
    if (connection !== this.connection) return { calls: [] };
    const calls = records.map((record) => {
      const call = this.call(record.type, record.id);
      call.take(record);
      if (watch) this.watched.add(call.cid);
      return call;
    });
    if (watch) this.showCalls();
    return { calls };
  }

  call(type: string, id: string): WebRtcCall {
    const cid = `${type}:${id}`;
    const known = this.held.get(cid);
    if (known) return known;
    const call: WebRtcCall = new WebRtcCall(type, id, {
      request: (method, path, body) => this.request(method, path, body),
      isOwnUser: (userId) => userId === this.userId,
      isOnline: () => this.connection?.isOnline ?? false,
      hasEvents: () => this.connection?.hasEvents ?? false,
      report,
      onLeft: () => this.replace(call),
    });
    this.held.set(cid, call);
    return call;
  }

  private request<Reply>(method: string, path: string, body?: object): Promise<Reply> {
    if (!this.connection) return Promise.reject(new Error('No user is connected'));
    return this.connection.signalling.request(method, path, body);
  }

  /** A call that was left stays left. An open one can be joined again, as a fresh one. */
  private replace(call: WebRtcCall): void {
    if (this.held.get(call.cid) !== call) return;
    this.held.delete(call.cid);
    const { lastRecord } = call;
    if (lastRecord?.ended_at) this.watched.delete(call.cid);
    else if (lastRecord && this.watched.has(call.cid)) this.call(call.type, call.id).take(lastRecord);
    this.showCalls();
  }

  private showCalls(): void {
    this.calls.next([...this.held.values()].filter(({ cid }) => this.watched.has(cid)));
  }

  private async follow(connection: NonNullable<WebRtcClient['connection']>, first: number): Promise<void> {
    let after = first;
    while (this.connection === connection) {
      try {
        if (!connection.hasEvents) await this.comeBack(connection);
        const { events, next } = await connection.signalling.request<CallEvents>('GET', `/events?after=${after}`);
        if (this.connection !== connection) return;
        after = next;
        for (const event of events) this.take(event);
      } catch (error) {
        if (this.connection !== connection) return;
        if (connection.hasEvents) report('The events of the calls are lost', error);
        connection.hasEvents = false;
        this.tellCalls();
        await new Promise((resolve) => setTimeout(resolve, PAUSE_AFTER_FAILURE));
      }
    }
  }

  /** Something may have happened meanwhile. A request for later events would be held open until something happens again. */
  private async comeBack(connection: NonNullable<WebRtcClient['connection']>): Promise<void> {
    await connection.signalling.request<CallEvents>('GET', '/events');
    if (this.connection !== connection) return;
    connection.hasEvents = true;
    this.tellCalls();
    for (const call of this.held.values()) {
      call.load().catch((error) => report('A call was not read again', error));
    }
  }

  private tellCalls(): void {
    for (const call of this.held.values()) call.onServiceChange();
  }

  private take({ type, call_cid, call, participant, signal }: CallEvent): void {
    const held = this.held.get(call_cid);
    held?.take(call);
    if (signal) held?.takeSignal(signal);
    else this.listeners.emit({ type, call_cid, call: { type: call.type, id: call.id }, participant });
  }
}

function report(message: string, error: unknown): void {
  const reason = error instanceof Error ? error.message : String(error);
  logCollection.log('warn', 'platform/src/video', message, { error: reason });
}
