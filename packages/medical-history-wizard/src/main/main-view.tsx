import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ContinueButton } from '#/common-components/src/buttons/continue-button';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { StepFrame } from '../frame/step-frame';
import type { MainModel } from './main-model';

interface MainViewProps {
  model: MainModel;
  completionStep: number;
  title: string;
  mySectionTitle: string;
  addItemTitle: string;
  /** One line an entry; null until the section is loaded. */
  sectionItems: ReactNode[] | null;
  onAdd: () => void;
  onNextSection: () => void;
  onBackButtonPress: () => void;
}

/** What the history holds in one section; where it holds nothing, the title is a question to answer with yes or no. */
export function MainView(props: MainViewProps) {
  const { model, mySectionTitle, addItemTitle, sectionItems, onAdd, onNextSection, ...frame } = props;
  const { appStrings } = model.store;
  const hasEntries = !!sectionItems?.length;
  return (
    <StepFrame
      {...frame}
      store={model.store}
      subtitle={appStrings['medical.history.main.subtitle']}
      footer={
        hasEntries && (
          <ContinueButton
            title={appStrings['common.save.and.continue']}
            onPress={onNextSection}
            testId="main.continue"
          />
        )
      }
    >
      {hasEntries && (
        <View style={styles.list}>
          <Text typo={Typography.H3Mobile} accessibilityRole="header">
            {mySectionTitle}
          </Text>
          {sectionItems}
          <Touchable accessibilityRole="button" onPress={() => onAdd()} style={styles.add} testID="main.add">
            <Icon name="plusToExpand" size={20} color={Color.ButtonBlueText} />
            <Text typo={Typography.BodyMobileBold} color={Color.ButtonBlueText}>
              {addItemTitle}
            </Text>
          </Touchable>
        </View>
      )}
      {sectionItems?.length === 0 && (
        <View style={styles.list}>
          <ContinueButton invert title={appStrings['common.yes']} onPress={onAdd} testId="main.yes" />
          <ContinueButton invert title={appStrings['common.no']} onPress={onNextSection} testId="main.no" />
        </View>
      )}
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  list: { gap: Spacing.betweenCards },
  add: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: Spacing.inGroup, minHeight: 44 },
});
