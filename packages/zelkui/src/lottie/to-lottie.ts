import type { AnimationData } from './animation-data';
import {
  type Drawing,
  FRAME_RATE,
  isMoving,
  type Layer,
  type Paint,
  type Shape,
  type Track,
  type Value,
} from './animations/drawing';

/** A drawing as a document of the Lottie format. */
export function toLottie({ w, h, length, layers }: Drawing): AnimationData {
  const timed = layers.map((layer, index) => ({ ...toLayer(layer), ind: index + 1, ip: 0, op: length, st: 0 }));
  return { v: '5.7.0', fr: FRAME_RATE, ip: 0, op: length, w, h, assets: [], layers: timed };
}

function toLayer({ shapes, at, scale, opacity, rotation }: Layer): object {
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
      a: still([0, 0, 0]),
    },
    shapes: shapes.map((shape) => ({ ty: 'gr', it: [...toOutline(shape), toPaint(shape.paint), UNMOVED] })),
  };
}

const UNMOVED = { ty: 'tr', p: still([0, 0]), a: still([0, 0]), s: still([100, 100]), r: still(0), o: still(100) };

function toOutline(shape: Shape): object[] {
  switch (shape.type) {
    case 'circle':
      return [{ ty: 'el', d: 1, p: still(shape.at), s: still([shape.radius * 2, shape.radius * 2]) }];
    case 'box':
      return [{ ty: 'rc', d: 1, p: still(shape.at), s: still([shape.width, shape.height]), r: still(shape.corner) }];
    case 'line': {
      const straight = shape.points.map(() => [0, 0]);
      const path = { ty: 'sh', ks: still({ i: straight, o: straight, v: shape.points, c: shape.isClosed }) };
      if (shape.drawn === undefined) return [path];
      return [path, { ty: 'tm', s: still(0), e: track(shape.drawn), o: still(0), m: 1 }];
    }
  }
}

function toPaint({ color, opacity, width }: Paint): object {
  const paint = { c: still(parts(color)), o: still(opacity) };
  return width === undefined ? { ty: 'fl', ...paint, r: 1 } : { ty: 'st', ...paint, w: still(width), lc: 2, lj: 2 };
}

/** Red, green, blue and opacity from 0 to 1. */
function parts(color: string): number[] {
  return [...[1, 3, 5].map((start) => Number.parseInt(color.slice(start, start + 2), 16) / 255), 1];
}

function track<V extends Value>(values: Track<V>, convert: (value: V) => unknown = (value) => value): object {
  if (!isMoving(values)) return still(convert(values));
  const keys = values.frames.map(([frame, value]) => ({
    t: frame,
    s: [convert(value)].flat(),
    i: { x: [0.4], y: [1] },
    o: { x: [0.6], y: [0] },
  }));
  return { a: 1, k: keys };
}

function still(value: unknown): object {
  return { a: 0, k: value };
}
