import type { AnimationData } from '../animation-data';

type Value = number | readonly number[];
export type Point = readonly [x: number, y: number];
/** A value that stays, or its values at certain frames. */
export type Track<V extends Value> = V | { frames: readonly (readonly [frame: number, value: V])[] };

interface Motion {
  at?: Track<Point>;
  /** In percent. */
  scale?: Track<number>;
  opacity?: Track<number>;
  rotation?: Track<number>;
}

const FRAME_RATE = 60;

export function frames<V extends Value>(...keys: (readonly [frame: number, value: V])[]): Track<V> {
  return { frames: keys };
}

export function animation(size: Point, length: number, layers: object[]): AnimationData {
  const timed = layers.map((layer, index) => ({ ...layer, ind: index + 1, ip: 0, op: length, st: 0 }));
  return { v: '5.7.0', fr: FRAME_RATE, ip: 0, op: length, w: size[0], h: size[1], assets: [], layers: timed };
}

/** Shapes around a point, which moves, grows, turns or fades as a whole. The first layer lies on top. */
export function layer(
  shapes: object[],
  { at = [0, 0], scale = 100, opacity = 100, rotation = 0 }: Motion = {},
): object {
  return {
    ty: 4,
    sr: 1,
    bm: 0,
    ao: 0,
    ddd: 0,
    ks: {
      p: track(at, ([x, y]) => [x, y, 0]),
      s: track(scale, (percent) => [percent, percent, 100]),
      o: track(opacity),
      r: track(rotation),
      a: { a: 0, k: [0, 0, 0] },
    },
    shapes: shapes.map((shape) => ({ ty: 'gr', it: [shape, STILL].flat() })),
  };
}

const STILL = {
  ty: 'tr',
  p: { a: 0, k: [0, 0] },
  a: { a: 0, k: [0, 0] },
  s: { a: 0, k: [100, 100] },
  r: { a: 0, k: 0 },
  o: { a: 0, k: 100 },
};

export function circle(radius: number, paint: object, [x, y] = [0, 0]): object[] {
  return [{ ty: 'el', d: 1, p: { a: 0, k: [x, y] }, s: { a: 0, k: [radius * 2, radius * 2] } }, paint];
}

export function box(width: number, height: number, corner: number, paint: object, [x, y] = [0, 0]): object[] {
  return [{ ty: 'rc', d: 1, p: { a: 0, k: [x, y] }, s: { a: 0, k: [width, height] }, r: { a: 0, k: corner } }, paint];
}

interface LineOptions {
  isClosed?: boolean;
  /** How much of the line is there, in percent. */
  drawn?: Track<number>;
}

export function line(points: readonly Point[], paint: object, { isClosed = false, drawn }: LineOptions = {}): object[] {
  const straight = points.map(() => [0, 0]);
  const path = { ty: 'sh', ks: { a: 0, k: { i: straight, o: straight, v: points, c: isClosed } } };
  const trim = { ty: 'tm', s: { a: 0, k: 0 }, e: track(drawn ?? 100), o: { a: 0, k: 0 }, m: 1 };
  return drawn === undefined ? [path, paint] : [path, trim, paint];
}

export function filled(color: string | undefined, opacity = 100): object {
  return { ty: 'fl', c: { a: 0, k: parts(color) }, o: { a: 0, k: opacity }, r: 1 };
}

export function stroked(color: string | undefined, width: number, opacity = 100): object {
  const round = { lc: 2, lj: 2 };
  return { ty: 'st', c: { a: 0, k: parts(color) }, o: { a: 0, k: opacity }, w: { a: 0, k: width }, ...round };
}

/** Red, green, blue and opacity from 0 to 1. */
function parts(color = '#000000'): number[] {
  return [...[1, 3, 5].map((start) => Number.parseInt(color.slice(start, start + 2), 16) / 255), 1];
}

function track<V extends Value>(values: Track<V>, convert: (value: V) => Value = (value) => value): object {
  if (!isMoving(values)) return { a: 0, k: convert(values) };
  const keys = values.frames.map(([frame, value]) => ({
    t: frame,
    s: [convert(value)].flat(),
    i: { x: [0.4], y: [1] },
    o: { x: [0.6], y: [0] },
  }));
  return { a: 1, k: keys };
}

function isMoving<V extends Value>(values: Track<V>): values is Extract<Track<V>, { frames: unknown }> {
  return typeof values === 'object' && 'frames' in values;
}
