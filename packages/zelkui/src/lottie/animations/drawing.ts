export type Point = readonly [x: number, y: number];
export type Value = number | Point;
/** A value that stays, or its values at certain frames. */
export type Track<V extends Value> = V | { frames: readonly (readonly [frame: number, value: V])[] };

/** An animation of the app's own. Phones play it as a Lottie document, browsers as moving SVG. */
export interface Drawing {
  w: number;
  h: number;
  /** In frames. */
  length: number;
  /** The first lies on top. */
  layers: readonly Layer[];
}

/** Shapes around a point, which moves, grows, turns or fades as a whole. The first shape lies on top. */
export interface Layer {
  shapes: readonly Shape[];
  at: Track<Point>;
  /** In percent. */
  scale: Track<number>;
  opacity: Track<number>;
  /** In degrees. */
  rotation: Track<number>;
}

export type Shape = { paint: Paint } & (
  | { type: 'circle'; radius: number; at: Point }
  | { type: 'box'; width: number; height: number; corner: number; at: Point }
  | { type: 'line'; points: readonly Point[]; isClosed: boolean; drawn?: Track<number> }
);

export interface Paint {
  color: string;
  /** In percent. */
  opacity: number;
  /** Of the line; a shape without one is filled. */
  width?: number;
}

interface LineOptions {
  isClosed?: boolean;
  /** How much of the line is there, in percent. */
  drawn?: Track<number>;
}

export const FRAME_RATE = 60;

const CENTRE: Point = [0, 0];

export function frames<V extends Value>(...keys: (readonly [frame: number, value: V])[]): Track<V> {
  return { frames: keys };
}

export function isMoving<V extends Value>(track: Track<V>): track is Extract<Track<V>, { frames: unknown }> {
  return typeof track === 'object' && 'frames' in track;
}

export function animation([w, h]: Point, length: number, layers: Layer[]): Drawing {
  return { w, h, length, layers };
}

export function layer(shapes: Shape[], motion: Partial<Omit<Layer, 'shapes'>> = {}): Layer {
  return { shapes, at: CENTRE, scale: 100, opacity: 100, rotation: 0, ...motion };
}

export function circle(radius: number, paint: Paint, at = CENTRE): Shape {
  return { type: 'circle', radius, paint, at };
}

export function box(width: number, height: number, corner: number, paint: Paint, at = CENTRE): Shape {
  return { type: 'box', width, height, corner, paint, at };
}

export function line(points: readonly Point[], paint: Paint, { isClosed = false, drawn }: LineOptions = {}): Shape {
  return { type: 'line', points, paint, isClosed, drawn };
}

export function filled(color = '#000000', opacity = 100): Paint {
  return { color, opacity };
}

export function stroked(color = '#000000', width: number, opacity = 100): Paint {
  return { color, opacity, width };
}
