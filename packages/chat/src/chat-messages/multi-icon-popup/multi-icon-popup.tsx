import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { SymptomOption, Wording } from '#/wire/src/messages/question';
import { Button } from '#/zelkui/src/button/button';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { resolveAppString } from '../question/question-options';
import type { PopupContent } from '../question/yes-no-popup';
import { ButtonBehavior, NO_SYMPTOMS_ACTION, SecondaryActions } from './actions';
import { IconGrid } from './icon-grid';
import { createSymptomFinder, searchOtherSymptoms } from './search-other-symptoms';
import { splitChoice, useChoice } from './use-choice';

const log = createLogger('chat/src/chat-messages/multi-icon-popup/multi-icon-popup');

/** `options` are those that the values refer to, where they are not the question's own. */
export type OnAnswerCaller = (values: unknown[], otherValues: unknown[], options?: SymptomOption[]) => void;

interface MultiIconQuestion {
  /** The chat's patient. */
  memberId: string | undefined;
  items: SymptomOption[];
  title: Wording | undefined;
  isSingleChoice?: boolean;
  buttonBehavior?: ButtonBehavior;
  buttonLabel: string | undefined;
  noSelectionButtonLabel?: string;
  secondaryButtonLabel?: string;
  secondaryAction?: string;
  otherSymptoms?: SymptomOption[];
  onAnswerCaller: OnAnswerCaller;
}

/** Closing the popup without a choice answers nothing, and leaves the input area that opened it. */
export function showMultiIconPopup(question: MultiIconQuestion): void {
  NavService.navigate(Routes.GenericPopup, {
    component: (popup: PopupContent) => <MultiIconPopup {...question} {...popup} />,
    componentProps: {},
    showClose: true,
    enableBackdropPress: false,
  });
}

/** Symptoms, or the values of an attribute, as pictures to choose from. */
function MultiIconPopup(props: MultiIconQuestion & PopupContent) {
  const { items, buttonLabel, secondaryButtonLabel, secondaryAction } = props;
  const { selected, toggle } = useChoice(props.isSingleChoice);
  const [findSymptoms] = useState(() => createSymptomFinder(props.memberId));
  const isAnswered = useRef(false);
  const title = resolveAppString(props.title);
  const isEmpty = selected.length === 0;
  const mayBeEmpty = props.buttonBehavior === ButtonBehavior.AlternateText;

  const answer: OnAnswerCaller = (...given) => {
    // The popup can still be tapped while it slides away.
    if (isAnswered.current) return;
    isAnswered.current = true;
    props.closeDrawer?.();
    props.onAnswerCaller(...given);
  };

  const onSecondaryPress = () => {
    switch (secondaryAction) {
      case SecondaryActions.OTHER_INTENT_SYMPTOMS:
        return searchOtherSymptoms(title, findSymptoms, (found) => {
          const values = found.map(({ value }) => value);
          answer(values, [], found);
        });
      case SecondaryActions.OTHER_SYMPTOMS:
        return answer([SecondaryActions.OTHER_SYMPTOMS], [NO_SYMPTOMS_ACTION], props.otherSymptoms);
      case SecondaryActions.OTHER_ATTRIBUTE_VALUES:
        return answer(...splitChoice(items, []));
      default:
        log.warn(`Unknown secondary action: ${secondaryAction}`);
    }
  };

  return (
    <View style={styles.popup}>
      <Text typo={Typography.GeneralHeading} role="heading" align="center" style={styles.title}>
        {title}
      </Text>
      <IconGrid items={items} selected={selected} onToggle={toggle} />
      <View style={styles.buttons}>
        <Button
          testID="select_button"
          title={isEmpty && mayBeEmpty ? props.noSelectionButtonLabel : buttonLabel}
          disabled={isEmpty && !mayBeEmpty}
          style={styles.button}
          onPress={() => answer(...splitChoice(items, selected))}
        />
        {secondaryButtonLabel ? (
          <Button
            type={ButtonType.Secondary}
            testID="secondary_button"
            title={secondaryButtonLabel}
            colorOverride={Color.ButtonBlueText}
            style={styles.button}
            onPress={onSecondaryPress}
          />
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  popup: { flexShrink: 1 },
  title: { marginHorizontal: Spacing.margin, marginBottom: Spacing.underHeader },
  buttons: { alignItems: 'center', gap: Spacing.tight, paddingTop: Spacing.inGroup, paddingBottom: Spacing.inCard },
  button: { minHeight: 44 },
});
