/*
 * Builds an SVG tree from a drawing and hands each moving value to the browser as an animation of
 * its own. Layers draw their shapes, and for each value set either writes a fixed style or adds an
 * animation to the shared list of motions. These animations have the same timing, so the caller
 * has to pause, play and cancel them together.
 */
import {
  type Drawing,
  FRAME_RATE,
  isMoving,
  type Layer,
  type Shape,
  type Track,
  type Value,
} from './animations/drawing';

export interface MovingSvg {
  svg: SVGElement;
  /** One for each value that changes. */
  motions: Animation[];
}

/** How each stretch between two frames begins and ends. */
const EASING = 'cubic-bezier(0.6, 0, 0.4, 1)';

/** Draws for a browser, which then moves the parts by itself. */
export function drawSvg({ w, h, length, layers }: Drawing, iterations: number): MovingSvg {
  const motions: Animation[] = [];
  // At 60 frames a second, 120 frames last 2000 milliseconds. The fill keeps the last values in
  // place after the end.
  const timing = { duration: (length / FRAME_RATE) * 1000, iterations, fill: 'both' } as const;

  /** Gives the element's style a value, or lets it follow the frames. */
  function set<V extends Value>(
    element: SVGElement,
    style: string,
    track: Track<V>,
    write: (value: V) => string,
  ): void {
    if (!isMoving(track)) {
      Object.assign(element.style, { [style]: write(track) });
      return;
    }
    const keys = track.frames.map(([frame, value]) => ({
      offset: frame / length,
      easing: EASING,
      [style]: write(value),
    }));
    // Repeats the first and last values at the ends, so that they hold there. Keys at 45 and 60 of
    // 110 frames have the offsets 0.41 and 0.55, and without the copies the browser would blend
    // between them and the element's own style.
    const ends = [{ ...keys[0], offset: 0 }, ...keys, { ...keys.at(-1), offset: 1 }];
    motions.push(element.animate(ends, timing));
  }

  function drawLayer({ shapes, at, scale, opacity, rotation }: Layer): SVGElement {
    const group = create('g');
    // Place, rotation and scale are separate style properties, so each can follow its own frames.
    // The browser applies them in a fixed order, whatever the order here, and the shapes turn and
    // grow around the layer's point.
    set(group, 'translate', at, ([x, y]) => `${x}px ${y}px`);
    set(group, 'scale', scale, inParts);
    set(group, 'opacity', opacity, inParts);
    set(group, 'rotate', rotation, (degrees) => `${degrees}deg`);
    // SVG paints later elements over earlier ones, so the list is turned round to keep the first
    // shape on top.
    group.append(...shapes.map(drawShape).reverse());
    return group;
  }

  function drawShape(shape: Shape): SVGElement {
    const { color, opacity, width } = shape.paint;
    // Drops the alpha digits of a colour: '#12345680' becomes '#123456'.
    const ink = color.slice(0, '#rrggbb'.length);
    const paint = width === undefined ? { fill: ink } : { ...ROUND, fill: 'none', stroke: ink, 'stroke-width': width };
    const element = create(...toOutline(shape), { ...paint, opacity: opacity / 100 });
    if (shape.type === 'line' && shape.drawn !== undefined) {
      element.setAttribute('pathLength', '100');
      // The gap covers the whole line, and a little more, as the round end of nothing would be a dot.
      element.setAttribute('stroke-dasharray', '100 200');
      // The line counts as 100 long: at 40 percent the offset is 60.5, which shows its first 39.5.
      set(element, 'strokeDashoffset', shape.drawn, (percent) => `${100.5 - percent}`);
    }
    return element;
  }

  const svg = create('svg', { viewBox: `0 0 ${w} ${h}`, width: '100%', height: '100%' });
  svg.append(...layers.map(drawLayer).reverse());
  return { svg, motions };
}

const ROUND = { 'stroke-linecap': 'round', 'stroke-linejoin': 'round' };

const inParts = (percent: number) => `${percent / 100}`;

type Attributes = Record<string, string | number>;

function toOutline(shape: Shape): [tag: string, attributes: Attributes] {
  switch (shape.type) {
    case 'circle':
      return ['circle', { cx: shape.at[0], cy: shape.at[1], r: shape.radius }];
    case 'box': {
      const { width, height, corner: rx, at } = shape;
      // A rect is placed by its corner and a box by its centre.
      return ['rect', { x: at[0] - width / 2, y: at[1] - height / 2, width, height, rx }];
    }
    case 'line':
      // Each point turns into text with a comma, so two points give '0,-84 0,30'.
      return [shape.isClosed ? 'polygon' : 'polyline', { points: shape.points.join(' ') }];
  }
}

function create(tag: string, ...attributes: Attributes[]): SVGElement {
  // Without the namespace the browser would make HTML elements of these names, which draw nothing.
  const element = document.createElementNS('http://www.w3.org/2000/svg', tag);
  for (const [name, value] of Object.entries(Object.assign({}, ...attributes))) element.setAttribute(name, `${value}`);
  return element;
}
