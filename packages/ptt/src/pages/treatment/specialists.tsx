import { View } from 'react-native';
import type { Specializations } from '#/wire/src/ptt';
import { RegularMarkdown, SubTitle } from '../../blocks/text-roles';

export function Specialists({ specializations, specializationsDisplay, specializationsTitle }: Specializations) {
  if (!specializations?.length) return null;
  return (
    <View>
      <SubTitle>{specializationsTitle}</SubTitle>
      <RegularMarkdown>{specializationsDisplay}</RegularMarkdown>
    </View>
  );
}
