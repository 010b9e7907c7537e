import ThumbsUp from 'lucide-react-native/icons/thumbs-up';
import { useTheme } from 'styled-components/native';
import type { ColorName } from '../color';
import { colorFromTheme } from '../style/color-from-theme';

export function ThumbsUpIcon({ color, isFull }: { color: ColorName; isFull: boolean }) {
  const ink = colorFromTheme(useTheme(), color);
  return <ThumbsUp size={20} color={ink} fill={isFull ? ink : 'none'} />;
}
