import type { ImageStyle } from 'react-native';
import { DrelmImage } from '../drelm-image/drelm-image';

interface IntroPictureProps {
  url: string | undefined;
  resizeMode: 'cover' | 'contain';
  style: ImageStyle;
}

export function IntroPicture({ url, resizeMode, style }: IntroPictureProps) {
  if (!url) return null;
  return <DrelmImage source={{ uri: url }} resizeMode={resizeMode} style={style} />;
}
