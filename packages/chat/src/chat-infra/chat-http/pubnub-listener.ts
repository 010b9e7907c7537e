import { Container } from '#/services/src/container';
import type { LiveMessageListener } from '#/services/src/contracts/pubnub';
import { Ids } from '#/services/src/ids';
import { type ChatStartRecord, ChatType } from '#/wire/src/chat';
import { VIRTUAL_DOCTOR } from '../../constants';

/** Listens to one chat's live channel. */
export class PubnubListener {
  private channel: string | undefined;
  private isDisconnected = false;

  constructor(
    private readonly userId: string,
    private readonly onMessage: LiveMessageListener,
  ) {}

  async initPubnubOnInit({ id, type, visits }: ChatStartRecord): Promise<void> {
    const visit = visits?.at(-1);
    const isLive = visit?.type === VIRTUAL_DOCTOR || visit?.actions?.init_pubnub || type === ChatType.CareTeam;
    if (isLive) await this.initPubnub(id);
  }

  async initPubnub(chatId: string): Promise<void> {
    if (this.isDisconnected) return;
    const pubnub = Container.getInstance(Ids.Pubnub);
    await pubnub.init(this.userId);
    if (this.isDisconnected) return;
    this.channel = `${this.userId}.${chatId}`;
    pubnub.subscribe([this.channel]);
    pubnub.setChannelListener(this.channel, this.onMessage);
  }

  /** The subscription stays, for the list of chats; a screen that replaced this one keeps its listener. */
  disconnectFromPubNub(): void {
    this.isDisconnected = true;
    if (this.channel) Container.getInstance(Ids.Pubnub).removeChannelListener(this.channel, this.onMessage);
  }
}
