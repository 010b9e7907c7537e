import type { ColorName } from '#/zelkui/src/color';

/** Colour names to colours. Each edition leaves a few names out; a look-up of those finds nothing. */
export type Palette = Partial<Record<ColorName, string>>;

/** A palette that names every colour but these: the checker finds a forgotten or surplus entry. */
export type PaletteWithout<Missing extends ColorName> = Record<Exclude<ColorName, Missing>, string>;
