import {
  SVG_KEY_ID,
  SVG_KEY_REDURIVORE_ID,
  SVG_KEY_REDURIVORE_TYPE,
  SVG_TYPE_MARKER,
  SVG_TYPE_SHORTCODE,
} from '#/wire/src/body-pictures';
import { bodyAreas } from './body-areas';
import { type BodyPart, move, type Outline, outlines } from './outlines';

export type Side = keyof typeof bodyAreas;

const GROUND = '#D5E5EB';
const SKIN = '#F6C9A8';
const HAIR = '#5B4636';
const SHIRT = '#7FB9CC';
const TROUSERS = '#3F7F98';

const clothes: Partial<Record<BodyPart, string>> = { chest: SHIRT, belly: SHIRT, hips: TROUSERS, legs: TROUSERS };

/** Labels of what there is two of point at one of them. */
const markers: Partial<Record<BodyPart, [x: number, y: number]>> = {
  arms: [268, 170],
  hands: [277, 208],
  legs: [222, 290],
  feet: [224, 384],
};

const spine = '<path d="M200 92V162" stroke="#fff" stroke-width="3" stroke-dasharray="1 7" stroke-linecap="round"/>';

interface Half {
  name: string;
  parts: BodyPart[];
  /** Where its label points on the whole figure. */
  marker: [x: number, y: number];
  top: number;
  scale: number;
}

/** The locations that the map of the whole body zooms into. */
export const halves: Record<'upper_body' | 'lower_body', Half> = {
  upper_body: {
    name: 'Upper body',
    parts: ['head', 'neck', 'chest', 'belly', 'arms', 'hands'],
    marker: [215, 105],
    top: 0,
    scale: 1.7,
  },
  lower_body: { name: 'Lower body', parts: ['hips', 'legs', 'feet'], marker: [222, 270], top: 162, scale: 1.7 },
};

/** A plain figure, or one half of it enlarged, and on it the areas that the app tints. */
export function drawAdult(side: Side, zoom?: keyof typeof halves): string {
  const { top, scale, parts: shown } = zoom ? halves[zoom] : { top: 0, scale: 1, parts };
  const place = (x: number, y: number): [number, number] => [200 + (x - 200) * scale, (y - top) * scale];
  const outlinesOf = (part: BodyPart) => outlines[part].map((outline) => move(outline, place));
  const marker = (id: string, at: [number, number]) => {
    const [x, y] = place(...at);
    return `<circle cx="${x}" cy="${y}" r="4" ${mark(SVG_TYPE_MARKER, id)}/>`;
  };
  const areas = shown.flatMap((part) => {
    const code = bodyAreas[side][part];
    const shapes = outlinesOf(part).map((outline) => `<path ${mark(SVG_TYPE_SHORTCODE, code)} d="${outline}"/>`);
    return markers[part] ? [...shapes, marker(code, markers[part])] : shapes;
  });
  const whole = parts.flatMap(outlinesOf).join('');
  const ground = `<path d="${whole}" fill="${GROUND}"/>`;
  if (zoom) return [ground, ...areas].join('');
  return [
    ground,
    side === 'back' ? spine : '',
    ...areas,
    ...Object.entries(halves).map(([id, half]) => marker(id, half.marker)),
    `<path ${mark(SVG_TYPE_SHORTCODE, bodyAreas[side].entire)} d="${whole}"/>`,
  ].join('');
}

/** The trunk from the front, 290 by 200, with a ring on the lower right of the belly. */
export function drawBellyPress(): string {
  const figure = parts
    .flatMap((part) => outlines[part])
    .map((outline) => move(outline, (x, y) => [145 + (x - 200) * 1.35, (y - 68) * 1.35]));
  return `<rect width="290" height="200" fill="#F1F8FA"/><path d="${figure.join('')}" fill="${SHIRT}"/>
    <circle cx="122" cy="124" r="18" fill="${SKIN}" stroke="#fff" stroke-width="3"/><circle cx="122" cy="124" r="6" fill="${HAIR}"/>`;
}

/** A child in its own colours. The app leaves out areas that can't be chosen, so the figure stands below them too. */
export function drawChild(side: Side): string {
  const shapes = parts.flatMap((part) =>
    outlines[part].map((outline) => ({
      id: `${SVG_TYPE_SHORTCODE}.${bodyAreas[side][part]}`,
      look: `fill="${clothes[part] ?? SKIN}" d="${ofChild(part, outline)}"`,
    })),
  );
  const figure = shapes.map(({ look }) => `<path ${look}/>`);
  const areas = shapes.map(({ id, look }) => `<path ${SVG_KEY_ID}="${id}" ${look}/>`);
  return [...figure, ...areas, side === 'front' ? face : backOfHead].join('');
}

const parts: BodyPart[] = ['neck', 'head', 'chest', 'belly', 'hips', 'arms', 'hands', 'legs', 'feet'];

function mark(type: string, code: string): string {
  return `${SVG_KEY_REDURIVORE_TYPE}="${type}" ${SVG_KEY_REDURIVORE_ID}="${code}"`;
}

/** Children have larger heads and shorter bodies. */
function ofChild(part: BodyPart, outline: Outline): Outline {
  return move(outline, (x, y) =>
    part === 'head' ? [200 + (x - 200) * 1.9, 6 + (y - 8) * 1.8] : [200 + (x - 200) * 1.06, 96 + (y - 62) * 0.89],
  );
}

// A touch of the face is one of the head below it.
const face = `<g pointer-events="none">
  <path d="M184 56v4M216 56v4M190 76Q200 84 210 76" fill="none" stroke="${HAIR}" stroke-width="3" stroke-linecap="round"/>
  <path d="M158 52C156 20 178 4 200 4C224 4 244 20 242 52C236 44 232 36 231 30C214 36 186 34 176 26C172 36 164 44 158 52Z" fill="${HAIR}"/>
</g>`;
const backOfHead = `<path pointer-events="none" d="M158 52C156 20 178 4 200 4C224 4 244 20 242 52C240 70 232 82 224 86Q200 92 176 86C168 82 160 70 158 52Z" fill="${HAIR}"/>`;
