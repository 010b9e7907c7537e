import { View } from 'react-native';
import type { RecoveryPage } from '#/wire/src/ptt';
import { MainTitle, RegularText, SubTitle } from '../../blocks/text-roles';
import { isOnScale } from './time-scale';
import { Timeline } from './timeline';

export function Recovery({ recoveryHeader, recoveryTitle, condition, range, ...scale }: RecoveryPage) {
  return (
    <View>
      <MainTitle>{recoveryHeader}</MainTitle>
      <SubTitle>{recoveryTitle}</SubTitle>
      <RegularText>{condition}</RegularText>
      {range && isOnScale(range) && <Timeline {...scale} range={range} />}
    </View>
  );
}
