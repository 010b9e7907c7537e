import { Container } from '#/services/src/container';
import type { LiveMessageListener } from '#/services/src/contracts/pubnub';
import { Ids } from '#/services/src/ids';
import { inThisSession } from '#/utils/src/async/session-scope';
import { type ChatStartRecord, ChatType } from '#/wire/src/chat';
import { VIRTUAL_DOCTOR } from '../../constants';

/** Before the next tries to connect, in milliseconds. */
const FIRST_PAUSE = 3000;
const LONGEST_PAUSE = 12_000;

/** Listens to one chat's live channel. */
export class PubnubListener {
  private channel: string | undefined;
  private isDisconnected = false;
  private retry: ReturnType<typeof setTimeout> | undefined;

  /** `catchUp` runs whenever messages may have been missed, first of all since the chat was loaded. */
  constructor(
    private readonly userId: string,
    private readonly onMessage: LiveMessageListener,
    private readonly catchUp: () => void,
  ) {}

  async initPubnubOnInit({ id, type, visits }: ChatStartRecord): Promise<void> {
    const visit = visits?.at(-1);
    const isLive = visit?.type === VIRTUAL_DOCTOR || visit?.actions?.init_pubnub || type === ChatType.CareTeam;
    if (isLive) await this.initPubnub(id);
  }

  /** A chat opens without live messages where they can't be had, and goes on asking for them. */
  async initPubnub(chatId: string, pause = 0): Promise<void> {
    clearTimeout(this.retry);
    // Each reply in a clinician's chat asks for it again.
    if (this.isDisconnected || this.channel) return;
    const isSameSession = inThisSession();
    const pubnub = Container.getInstance(Ids.Pubnub);
    const isConnected = await pubnub.init(this.userId);
    if (this.isDisconnected || !isSameSession()) return;
    // Nobody listens before that: the list of chats may connect first, and a new message would hide those that were missed.
    if (!isConnected) {
      const next = pause ? Math.min(2 * pause, LONGEST_PAUSE) : FIRST_PAUSE;
      this.retry = setTimeout(() => isSameSession() && void this.initPubnub(chatId, next), next);
      if (pause) this.catchUp();
      return;
    }
    this.channel = `${this.userId}.${chatId}`;
    pubnub.subscribe([this.channel]);
    pubnub.setChannelListener(this.channel, this.onMessage, this.catchUp);
  }

  /** The subscription stays, for the list of chats; a screen that replaced this one keeps its listener. */
  disconnectFromPubNub(): void {
    this.isDisconnected = true;
    clearTimeout(this.retry);
    if (this.channel) Container.getInstance(Ids.Pubnub).removeChannelListener(this.channel, this.onMessage);
  }
}
