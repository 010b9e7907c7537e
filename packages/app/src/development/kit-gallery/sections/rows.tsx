/*
 * Shows table rows between separators, and progress bars on a coloured and on a plain background.
 * The samples have no state: progress values are fixed fractions, and the row buttons do nothing.
 */
import { StyleSheet, View } from 'react-native';
import { Color } from '#/zelkui/src/color';
import { ContainerWithSeparator } from '#/zelkui/src/container-with-separator/container-with-separator';
import { ProgressBar } from '#/zelkui/src/progress-bar/progress-bar';
import { ProgressBarNarrowInvert, ProgressBarWideInvert } from '#/zelkui/src/progress-bar/progress-bar-invert';
import { TableRow } from '#/zelkui/src/table-row/table-row';
import { View as KitView } from '#/zelkui/src/view/view';
import type { Section } from '../section';

/**
 * Lets the rows with a chevron have a press handler without leading anywhere.
 */
const ignore = () => {};

export const rows: Section = {
  title: 'Rows and progress',
  // The first bar combines a fraction with a step count: 0.4 of 5 steps is 2 steps. The inverted
  // bars stand on the coloured view, while the last bar sets both of its colours itself and stands
  // on a plain one.
  Content: () => (
    <>
      <ContainerWithSeparator>
        <TableRow title="Personal information" iconName="guestIcon" withChevron onButtonPress={ignore} />
        <TableRow title="Delivery" iconName="truck" buttonTitle="Change" withChevron onButtonPress={ignore} />
        <TableRow title="Language" rightTitle="English" subtitle="Texts and emails come in this language." />
      </ContainerWithSeparator>
      <KitView backgroundColor={Color.GeneralAction} style={styles.bar}>
        <ProgressBar progress={0.4} numberOfSteps={5} />
        <ProgressBarWideInvert progress={0.6} color="white" />
        <ProgressBarNarrowInvert progress={0.8} />
      </KitView>
      <View style={styles.bar}>
        <ProgressBar progress={0.7} backgroundColor="#E0E0E0" barContainerColor="#17855B" />
      </View>
    </>
  ),
};

/**
 * Both groups of bars share this style; the background colour comes from the kit's view, not from
 * here.
 */
const styles = StyleSheet.create({ bar: { gap: 16, padding: 16, borderRadius: 12 } });
