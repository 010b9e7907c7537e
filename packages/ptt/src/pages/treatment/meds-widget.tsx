import { useState } from 'react';
import { View } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import type { PTTMedication } from '#/wire/src/ptt';
import { Med, type Prefixes } from './med';
import { Pie } from './pie';
import { Stages } from './stages';

type SharedMedication = PTTMedication & { percentages: number };

export function hasShare(medication: PTTMedication): medication is SharedMedication {
  return (medication.percentages ?? 0) > 0;
}

/** A pie, a row of markers and the details of one medication, which a press on a slice or a marker chooses. */
export function MedsWidget({ medications, ...prefixes }: { medications: SharedMedication[] } & Prefixes) {
  const [index, setIndex] = useState(0);
  const chosen = medications[index];
  if (!chosen) return null;

  const labels = medications.map(({ medsFields, percentages }) => `${medsFields.name} ${percentages}%`);
  const label = Container.getInstance(Ids.Content).getString('ptt.chart.medications', '', {
    list: labels.join(', '),
  });
  const shares = medications.map(({ percentages }) => percentages);
  return (
    <View>
      <Pie shares={shares} label={label} selectedIndex={index} onPress={setIndex} />
      <Stages labels={labels} index={index} onPress={setIndex} />
      <Med index={index} med={chosen} {...prefixes} />
    </View>
  );
}
