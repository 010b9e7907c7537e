/*
 * Renders a line of text in each entry of `Typography`, labelled with the entry's name.
 */
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import type { Section } from '../section';

export const typeStyles: Section = {
  title: 'Type styles',
  Content: () =>
    Object.entries(Typography).map(([name, typo]) => (
      <Text key={name} typo={typo}>
        {name} 128
      </Text>
    )),
};
