import type { Subscription } from '../links/types';
import type { Status } from '../permissions/status';
import type { Subject } from './subject';

/** The hosted service that carries video visits: it knows the calls, and brings their participants together. */
export interface Video {
  /** Fetches the code of the calls when it is first asked for. */
  createClient(apiKey: string): Promise<VideoClient>;
  permissions: VideoPermissions;
}

export interface VideoClient {
  /** The service asks for a token again whenever the former one has ended. Rejects when no connection comes about. */
  connectUser(user: { id: string }, getToken: () => Promise<string>): Promise<void>;
  /** Leaves every call, and forgets the known ones. */
  disconnectUser(): Promise<void>;
  isConnected(): boolean;
  addListener(listener: (event: VideoEvent) => void): Subscription;
  queryCalls(query: CallQuery): Promise<{ calls: VideoCall[] }>;
  /** The calls that a query was to watch. The service's events keep them up to date. */
  readonly calls: Subject<VideoCall[]>;
  call(type: string, id: string): VideoCall;
}

export interface CallQuery {
  filter_conditions: { members: { $in: string[] }; ended_at: { $eq: null } };
  sort: Array<{ field: 'updated_at'; direction: 1 | -1 }>;
  limit: number;
  watch: boolean;
}

/** "call.created", "call.ended", "call.session_participant_left" and others. */
export interface VideoEvent {
  type: string;
  call_cid?: string;
  call?: { type: string; id: string };
  participant?: { user?: { id: string; name?: string } };
}

export interface VideoCall {
  readonly type: string;
  readonly id: string;
  /** Type and id. */
  readonly cid: string;
  readonly state: Subject<CallState>;
  readonly quality: Subject<CallQuality>;
  /** Reads what the service knows of the call. */
  load(): Promise<void>;
  getOrCreate(): Promise<void>;
  join(): Promise<void>;
  /** Ends the own part, and switches the camera and the microphone off. The client's known calls hold a fresh one to join. */
  leave(): Promise<void>;
  /** They can be on before the call is joined. Rejects when the device can't be had; switching off always succeeds. */
  switchCamera(isOn: boolean): Promise<void>;
  switchMicrophone(isOn: boolean): Promise<void>;
  /** From the front to the back, or the other way. */
  flipCamera(): Promise<void>;
  updatePublishOptions(options: PublishOptions): void;
}

/** Each call replaces the options that it names. */
export interface PublishOptions {
  forceCodec?: string;
  preferredCodec?: string;
  preferredBitrate?: number;
  maxSimulcastLayers?: number;
}

export type CallingState = 'idle' | 'joining' | 'joined' | 'reconnecting' | 'offline' | 'reconnecting-failed' | 'left';

/** A call at one moment; every change makes a new record. */
export interface CallState {
  callingState: CallingState;
  /** Absent until the service has told. */
  members?: CallMember[];
  endedAt?: string;
  updatedAt?: string;
  /** What the call lets this user send. Absent: both. */
  maySend?: Array<'video' | 'audio'>;
  isCameraOn: boolean;
  isMicrophoneOn: boolean;
  /** The own picture, while the camera is on. */
  ownVideo?: MediaStream;
  /** People know their own face from the mirror. */
  isFrontCamera: boolean;
  /** The others who take part. */
  participants: CallParticipant[];
}

/** Measured every few seconds of a joined call. */
export interface CallQuality {
  /** 0 unspecified, 1 poor, 2 good, 3 excellent. */
  connection?: number;
  publisher: CallStatistics;
  subscriber: CallStatistics;
}

export interface CallUser {
  id: string;
  name?: string;
  image?: string;
}

export interface CallMember {
  user_id: string;
  /** The clinician's is "doctor". */
  role?: string;
  user: CallUser;
}

export interface CallParticipant {
  sessionId: string;
  user: CallUser;
  isCameraOn: boolean;
  isMicrophoneOn: boolean;
  /** Picture and sound, once the two are connected. */
  stream?: MediaStream;
}

/** One direction of a call. What the report doesn't hold yet is absent. */
export interface CallStatistics {
  averageJitterInMs?: number;
  averageRoundTripTimeInMs?: number;
  highestFrameWidth?: number;
  highestFrameHeight?: number;
  highestFramesPerSecond?: number;
  codec?: string;
}

export type CallDevice = 'camera' | 'microphone';

export interface VideoPermissions {
  check(device: CallDevice): Promise<Status>;
  request(device: CallDevice): Promise<Status>;
  /** For headsets and the notice of a running call, where the system wants to be asked. The call goes on without them. */
  requestExtras(): Promise<void>;
}
