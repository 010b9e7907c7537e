/*
 * Shows the theme's icons by name: the names are read from the current theme during render, so an
 * icon added there appears without a change here.
 */
import { useTheme } from 'styled-components/native';
import { Icon } from '#/zelkui/src/icon/icon';
import { PictureTable } from '../picture-table';
import type { Section } from '../section';

export const icons: Section = { title: 'Icons', Content: Icons };

function Icons() {
  const names = Object.keys(useTheme().zelkui_icons);
  return (
    <PictureTable
      pictures={names.map((name) => [name, <Icon key={name} name={name} style={{ maxWidth: '100%' }} />])}
    />
  );
}
