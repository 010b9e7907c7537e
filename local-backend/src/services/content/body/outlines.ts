/** Path data of absolute points, so that an outline can be moved. */
export type Outline = string;

// A standing figure in a square of 400, its middle at 200. Of the limbs the one on the viewer's right is drawn.
const arm =
  'M241 85C254 87 258 96 260 109C262 123 264 134 267 145C273 159 277 172 279 188Q273 193 268 192C262 178 256 164 252 150C247 136 243 124 240 112Q244 98 241 85Z';
const hand =
  'M268 195Q274 196 280 191C287 200 288 210 285 219C283 228 276 229 275 221L273 214Q271 218 268 217Q265 214 266 207Z';
const leg =
  'M241 197C244 228 238 252 233 276C236 302 234 330 228 366Q221 369 215 366C214 338 209 320 210 300C210 288 212 284 211 274C206 250 205 232 205 211Z';
const foot =
  'M215 369Q221 372 228 369C229 380 234 384 239 388C241 393 236 394 228 394C217 394 211 394 212 388Q214 378 215 369Z';

export const outlines = {
  head: ['M200 8C214 8 222 19 222 33C222 48 212 59 200 59C188 59 178 48 178 33C178 19 186 8 200 8Z'],
  neck: ['M191 62Q200 66 209 62L210 69Q213 75 223 78Q200 88 177 78Q187 75 190 69Z'],
  chest: ['M175 80Q200 91 225 80L238 84Q243 104 235 124Q200 134 165 124Q157 104 162 84Z'],
  belly: ['M166 127Q200 137 234 127Q228 146 232 164Q200 174 168 164Q172 146 166 127Z'],
  hips: ['M167 167Q200 177 233 167Q239 180 240 194L205 208Q200 212 195 208L160 194Q161 180 167 167Z'],
  arms: withMirrored(arm),
  hands: withMirrored(hand),
  legs: withMirrored(leg),
  feet: withMirrored(foot),
} satisfies Record<string, Outline[]>;

export type BodyPart = keyof typeof outlines;

export function move(outline: Outline, place: (x: number, y: number) => [x: number, y: number]): Outline {
  return outline.replace(/(\d+) (\d+)/g, (_, x, y) => place(Number(x), Number(y)).map(Math.round).join(' '));
}

function withMirrored(outline: Outline): Outline[] {
  return [outline, move(outline, (x, y) => [400 - x, y])];
}
