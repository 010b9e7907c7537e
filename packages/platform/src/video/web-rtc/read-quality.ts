import type { CallQuality, CallStatistics } from '../types';

/** One entry of a connection's report. Times are in seconds, as the standard gives them. */
interface Entry {
  id: string;
  type: string;
  kind?: string;
  jitter?: number;
  roundTripTime?: number;
  currentRoundTripTime?: number;
  fractionLost?: number;
  frameWidth?: number;
  frameHeight?: number;
  framesPerSecond?: number;
  codecId?: string;
  mimeType?: string;
}

/** Takes one report for each connection of the call. */
export function readQuality(reports: Array<Pick<RTCStatsReport, 'forEach'>>): CallQuality {
  const entries: Entry[] = [];
  for (const report of reports) report.forEach((entry: Entry) => void entries.push(entry));
  const ofType = (type: string) => entries.filter((entry) => entry.type === type);
  const codecOf = (streams: Entry[]) => {
    const video = streams.find(({ kind, codecId }) => kind === 'video' && codecId);
    return entries.find(({ id }) => id === video?.codecId)?.mimeType;
  };
  const sent = ofType('outbound-rtp');
  const received = ofType('inbound-rtp');
  const heardBack = ofType('remote-inbound-rtp');
  const onTheWay = average(ofType('candidate-pair').map(({ currentRoundTripTime }) => currentRoundTripTime));
  const roundTrip = average(heardBack.map(({ roundTripTime }) => roundTripTime)) ?? onTheWay;
  const lost = average(heardBack.map(({ fractionLost }) => fractionLost));
  return {
    connection: grade(roundTrip, lost),
    publisher: { ...summarise(heardBack, sent), averageRoundTripTimeInMs: inMs(roundTrip), codec: codecOf(sent) },
    subscriber: {
      ...summarise(received, received),
      averageRoundTripTimeInMs: inMs(onTheWay),
      codec: codecOf(received),
    },
  };
}

function summarise(timed: Entry[], framed: Entry[]): CallStatistics {
  return {
    averageJitterInMs: inMs(average(timed.map(({ jitter }) => jitter))),
    highestFrameWidth: highest(framed.map(({ frameWidth }) => frameWidth)),
    highestFrameHeight: highest(framed.map(({ frameHeight }) => frameHeight)),
    highestFramesPerSecond: highest(framed.map(({ framesPerSecond }) => framesPerSecond)),
  };
}

function grade(roundTrip: number | undefined, lost = 0): number {
  if (roundTrip === undefined) return 0;
  if (roundTrip > 0.4 || lost > 0.1) return 1;
  return roundTrip > 0.2 || lost > 0.03 ? 2 : 3;
}

function average(values: Array<number | undefined>): number | undefined {
  const known = values.filter((value) => value !== undefined);
  return known.length ? known.reduce((sum, value) => sum + value, 0) / known.length : undefined;
}

function highest(values: Array<number | undefined>): number | undefined {
  const known = values.filter((value) => value !== undefined);
  return known.length ? Math.max(...known) : undefined;
}

function inMs(seconds: number | undefined): number | undefined {
  return seconds === undefined ? undefined : Math.round(seconds * 1000);
}
