import { useTheme } from 'styled-components/native';
import type { ColorName } from '#/zelkui/src/color';
import type { IconEntry, PictureProps } from '../icon-entry';

interface TintedProps extends PictureProps {
  icon: IconEntry['source'];
  tint: ColorName;
}

/** A line icon in a colour of the edition, unless the caller asks for another. */
export function Tinted({ icon: Icon, tint, color, ...rest }: TintedProps) {
  const theme = useTheme();
  return <Icon {...rest} color={color ?? theme.zelkui_colors[tint]} />;
}
