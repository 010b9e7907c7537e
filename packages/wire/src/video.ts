/** What the app and the video service tell each other. Both sides of a call speak it. */

export interface CallRecord {
  type: string;
  id: string;
  cid: string;
  members: CallMemberRecord[];
  created_at: string;
  updated_at: string;
  ended_at: string | null;
  sessions: CallSession[];
  /** What the call lets the user who is told of it send. Absent: both. */
  may_send?: Array<'video' | 'audio'>;
  /** Counts the changes: of two records, the higher one is the later. */
  version: number;
}

export interface CallMemberRecord {
  user_id: string;
  /** "doctor" for the clinician. */
  role: string;
  user: CallUserRecord;
}

export interface CallUserRecord {
  id: string;
  name?: string;
  image?: string;
}

/** Somebody who takes part from one device. Of two sessions, the one whose id comes first in the alphabet offers the connection. */
export interface CallSession {
  session_id: string;
  user: CallUserRecord;
  camera: boolean;
  microphone: boolean;
}

/** The reply to a participant who joins. */
export interface JoinedCall {
  call: CallRecord;
  ice_servers: Array<{ urls: string[]; username?: string; credential?: string }>;
}

/** One step of two sessions towards their connection. */
export interface CallSignal {
  from: string;
  to: string;
  description?: { type: 'offer' | 'answer'; sdp: string };
  candidate?: { candidate: string; sdpMid: string | null; sdpMLineIndex: number | null };
}

export interface CallEvent {
  type:
    | 'call.created'
    | 'call.updated'
    | 'call.ended'
    | 'call.member_added'
    | 'call.session_participant_joined'
    | 'call.session_participant_left'
    | 'call.signal';
  call_cid: string;
  call: CallRecord;
  participant?: CallSession;
  signal?: CallSignal;
}

/** A request for events is held open until there are some. The next one asks for what came after `next`. */
export interface CallEvents {
  events: CallEvent[];
  next: number;
}
