/*
 * Draws the entries of LottieAnimations as a table of named pictures.
 */
import { Lottie } from '#/zelkui/src/lottie/lottie';
import { LottieAnimations } from '#/zelkui/src/lottie/lottie-animations';
import { PictureTable } from '../picture-table';
import type { Section } from '../section';

export const animations: Section = {
  title: 'Animations',
  // The width of 100 is what a table cell leaves inside its padding.
  Content: () => (
    <PictureTable
      pictures={Object.entries(LottieAnimations).map(([name, source]) => [
        name,
        <Lottie key={name} source={source} style={{ width: 100 }} />,
      ])}
    />
  ),
};
