import type { ImageStyle } from 'react-native';
import { Svg } from '#/zelkui/src/svg/svg';
import { DrelmImage } from '../drelm-image/drelm-image';

interface IntroPictureProps {
  url: string | undefined;
  resizeMode: 'cover' | 'contain';
  style: ImageStyle;
}

/** The server names photos and drawings alike, and a phone's image view can't show a drawing. */
export function IntroPicture({ url, resizeMode, style }: IntroPictureProps) {
  if (!url) return null;
  if (/\.svg(\?|$)|^data:image\/svg/.test(url)) {
    return <Svg source={{ uri: url }} aspectMode={resizeMode === 'cover' ? 'fill' : undefined} style={style} />;
  }
  return <DrelmImage source={{ uri: url }} resizeMode={resizeMode} style={style} />;
}
