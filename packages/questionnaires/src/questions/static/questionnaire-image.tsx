import { Image, useWindowDimensions, View } from 'react-native';
import type { QuestionnairePicture } from '#/wire/src/questionnaires';
import { Svg } from '#/zelkui/src/svg/svg';

/** Draws addresses that end in "svg" or "png", never wider than the window. The pictures only decorate. */
export function QuestionnaireImage({ url, width = 0, height = 0 }: QuestionnairePicture) {
  const room = useWindowDimensions().width;
  if (!url) return null;
  const size = width > room ? { width: room, height: Math.round((height * room) / width) } : { width, height };
  const format = url.split('.').at(-1)?.toLowerCase();
  return (
    <View aria-hidden style={[size, { alignSelf: 'center' }]}>
      {format === 'svg' && <Svg source={{ uri: url }} style={size} />}
      {format === 'png' && <Image source={{ uri: url }} resizeMode="contain" style={size} />}
    </View>
  );
}
