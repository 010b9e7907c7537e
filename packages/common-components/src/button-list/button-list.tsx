/*
 * Shows a list of answers in a drawer and hands the member's choice to `onDone`. In single choice
 * a press goes straight to `finish`; in multiple choice presses go through `toggle`, which changes
 * the marks in the state, and the submit button passes the whole list to `finish`. That function
 * lets one call through for as long as the screen is mounted.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { withCancelBack } from '#/decorators/src/with-cancel-back';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { PopupDrawer } from '#/zelkui/src/popup-drawer/popup-drawer';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { SelectButton } from '../buttons/select-button';

interface ListButton {
  id: string | number;
  label: string;
}

/**
 * The caller's own button with a mark added, so further fields of a button come back to `onDone`
 * untouched.
 */
type Marked<Button> = Button & { selected: boolean };

export interface ButtonListParams<Button extends ListButton = ListButton> {
  title?: string;
  subtitle?: string;
  buttons?: Button[];
  /** Gets the pressed button, or in multiple choice the whole list, once. Closing the screen is its task. */
  onDone?(chosen: Marked<Button> | Marked<Button>[]): void;
  onCancel?: () => void;
  submitTitle?: string;
}

function ButtonListView(props: ButtonListParams & { isMultiSelect?: boolean }) {
  const { title, subtitle, onDone, onCancel, isMultiSelect = false } = props;
  // The buttons are copied on the first render only. A later change of the `buttons` prop doesn't
  // reach the list, and the marks live in the copies, not in the caller's objects.
  const [buttons, setButtons] = useState(() => (props.buttons ?? []).map((button) => ({ ...button, selected: false })));
  // A ref changes at once, while a state would still hold the old value for a second press that
  // comes before the next render.
  const isDone = useRef(false);
  // An empty title falls back to the common text as well.
  const submitTitle = props.submitTitle || Container.getInstance(Ids.Content).getString('common.accept');

  const finish = (chosen: Marked<ListButton> | Marked<ListButton>[]) => {
    // Without an `onDone` nothing is marked as done, so a handler that arrives in a later render
    // can still be called.
    if (isDone.current || !onDone) return;
    isDone.current = true;
    onDone(chosen);
  };
  // Works on the latest state, so quick presses in a row all count. Buttons are matched by id: two
  // with the same id would switch together, and they would also share a React key.
  const toggle = ({ id }: ListButton) =>
    setButtons((all) => all.map((button) => (button.id === id ? { ...button, selected: !button.selected } : button)));

  // The drawer would take a title and a submit button from this route's parameters, were it not given empty ones.
  return (
    <PopupDrawer
      withTopBorder
      drawerTitle={title}
      title=""
      submitTitle={isMultiSelect ? submitTitle : ''}
      submitTestID="button_list"
      onSubmit={() => finish(buttons)}
      onCancel={onCancel}
    >
      <View style={styles.list}>
        {!!subtitle && (
          <Text typo={Typography.H3Mobile} role="heading" style={styles.subtitle}>
            {subtitle}
          </Text>
        )}
        {buttons.map((button) =>
          isMultiSelect ? (
            <SelectButton
              key={button.id}
              multiSelect
              title={button.label}
              selected={button.selected}
              onPress={() => toggle(button)}
            />
          ) : (
            <ZelkButton
              key={button.id}
              variant={ButtonVariant.Outlined}
              title={button.label}
              onPress={() => finish(button)}
            />
          ),
        )}
      </View>
    </PopupDrawer>
  );
}

/** A short list of answers, as large buttons in a drawer. */
export const ButtonList = withCancelBack(false)(
  mapNavigationToProps(Routes.ButtonList, ['title', 'subtitle', 'buttons', 'onDone', 'onCancel', 'submitTitle'])(
    ButtonListView,
  ),
);

const styles = StyleSheet.create({
  list: { gap: Spacing.betweenCards },
  subtitle: { marginBottom: Spacing.inGroup },
});
