import type { CallSignal, JoinedCall } from '#/wire/src/video';
import type { PublishOptions } from '../types';
import { releaseStream } from './release-stream';

const KINDS = ['audio', 'video'] as const;
type Step = Pick<CallSignal, 'description' | 'candidate'>;

interface PeerSettings {
  /** One of the two offers the connection, the other answers. */
  isOffering: boolean;
  iceServers: JoinedCall['ice_servers'];
  ownTrack(kind: 'audio' | 'video'): MediaStreamTrack | null;
  publishOptions(): PublishOptions;
  send(step: Step): Promise<void>;
  onChange(): void;
  onError(error: unknown): void;
}

/** The connection to one other participant. */
export class Peer {
  /** The other's picture and sound; another one when a track joins it. */
  stream: MediaStream | undefined;
  /** 0 before the first connection, and without an end during one. */
  connectedUntil = 0;
  private readonly connection: RTCPeerConnection;
  /** Steps are taken one after the other: a candidate is worthless before the description that it belongs to. */
  private steps: Promise<void> = Promise.resolve();
  private sent: Promise<void> = Promise.resolve();

  constructor(private readonly settings: PeerSettings) {
    const { isOffering, iceServers, onChange } = settings;
    this.connection = new RTCPeerConnection({ iceServers });
    this.connection.addEventListener('icecandidate', ({ candidate }) => {
      if (!candidate?.candidate) return;
      const { sdpMid, sdpMLineIndex } = candidate;
      this.send({ candidate: { candidate: candidate.candidate, sdpMid, sdpMLineIndex } });
    });
    this.connection.addEventListener('track', () => {
      const tracks = this.connection.getTransceivers().map(({ receiver }) => receiver.track);
      releaseStream(this.stream);
      this.stream = new MediaStream(tracks.filter((track) => !!track));
      onChange();
    });
    this.connection.addEventListener('connectionstatechange', () => {
      if (this.state === 'connected') this.connectedUntil = Number.POSITIVE_INFINITY;
      else if (this.connectedUntil) this.connectedUntil = Math.min(this.connectedUntil, Date.now());
      onChange();
    });
    if (!isOffering) return;
    // Both kinds from the start: a device that is switched on later needs no new agreement.
    for (const kind of KINDS) this.connection.addTransceiver(kind, { direction: 'sendrecv' });
    this.offer();
  }

  get state(): RTCPeerConnectionState {
    return this.connection.connectionState;
  }

  take({ description, candidate }: Step): void {
    this.next(async () => {
      if (candidate) await this.connection.addIceCandidate(candidate);
      if (!description) return;
      await this.connection.setRemoteDescription(description);
      if (description.type === 'answer') return;
      await this.sendOwnTracks();
      await this.describe(await this.connection.createAnswer());
    });
  }

  /** Looks for another way through the network. */
  restart(): void {
    if (this.settings.isOffering) this.offer({ iceRestart: true });
  }

  replaceTrack(kind: 'audio' | 'video', track: MediaStreamTrack | null): void {
    this.next(async () => {
      const sender = this.transceiver(kind)?.sender;
      await sender?.replaceTrack(track);
    });
  }

  getStats(): Promise<RTCStatsReport> {
    return this.connection.getStats();
  }

  close(): void {
    releaseStream(this.stream);
    this.connection.close();
  }

  private offer(options?: RTCOfferOptions): void {
    this.next(async () => {
      await this.sendOwnTracks();
      await this.describe(await this.connection.createOffer(options));
    });
  }

  private async describe({ type, sdp = '' }: RTCSessionDescriptionInit): Promise<void> {
    if (type !== 'offer' && type !== 'answer') return;
    await this.connection.setLocalDescription({ type, sdp });
    this.send({ description: { type, sdp } });
  }

  private async sendOwnTracks(): Promise<void> {
    const { ownTrack, publishOptions } = this.settings;
    for (const kind of KINDS) {
      const transceiver = this.transceiver(kind);
      if (!transceiver) continue;
      transceiver.direction = 'sendrecv';
      await transceiver.sender.replaceTrack(ownTrack(kind));
      if (kind === 'video') await publish(transceiver, publishOptions());
    }
  }

  private transceiver(kind: 'audio' | 'video'): RTCRtpTransceiver | undefined {
    return this.connection.getTransceivers().find(({ receiver }) => receiver.track?.kind === kind);
  }

  /** In the order in which they came about. */
  private send(step: Step): void {
    this.sent = this.sent.then(() => this.settings.send(step)).catch(this.settings.onError);
  }

  private next(step: () => Promise<void>): void {
    this.steps = this.steps.then(async () => {
      if (this.connection.signalingState === 'closed') return;
      await step().catch(this.settings.onError);
    });
  }
}

/** What the engine can't do is left at its own choice. */
async function publish(transceiver: RTCRtpTransceiver, options: PublishOptions): Promise<void> {
  const wanted = (options.forceCodec ?? options.preferredCodec)?.toLowerCase();
  const codecs = wanted && globalThis.RTCRtpSender?.getCapabilities?.('video')?.codecs;
  if (codecs) {
    const isWanted = ({ mimeType }: { mimeType: string }) => mimeType.toLowerCase() === `video/${wanted}`;
    const others = options.forceCodec ? [] : codecs.filter((codec) => !isWanted(codec));
    if (codecs.some(isWanted)) transceiver.setCodecPreferences([...codecs.filter(isWanted), ...others]);
  }
  const parameters = transceiver.sender.getParameters();
  if (!options.preferredBitrate || !parameters.encodings?.length) return;
  for (const encoding of parameters.encodings) encoding.maxBitrate = options.preferredBitrate;
  await transceiver.sender.setParameters(parameters);
}
