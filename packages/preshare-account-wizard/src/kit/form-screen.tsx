import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { IconName } from '#/theme/src/icons/shared-icons';
import { Spacing } from '#/theme/src/spacing';
import { AccountCompletionContainer } from '#/visit-registration/src/kit/account-completion-container';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Typography } from '#/zelkui/src/typography';
import { StepScreen, type StepScreenProps } from './step-screen';

interface FormScreenProps extends Omit<StepScreenProps, 'testID'> {
  instructionsIcon?: IconName;
  /** Markdown, like the next. */
  instructionsText?: string;
  instructionsTextRemarks?: string;
  /** Takes no presses while something is sent. */
  isBusy?: boolean;
  /** The buttons, the main one first. */
  actions: ReactNode;
}

/** A step that asks for something: instructions, fields, and the buttons above the keyboard. */
export function FormScreen({
  instructionsIcon,
  instructionsText,
  instructionsTextRemarks,
  isBusy,
  actions,
  children,
  ...screen
}: FormScreenProps) {
  return (
    <StepScreen testID="form_screen.step_screen" {...screen}>
      <AccountCompletionContainer
        isBusy={isBusy}
        footer={
          <View testID="form_screen.form_actions_fields_container" style={styles.actions}>
            {actions}
          </View>
        }
      >
        <View testID="form_screen.instructions_text_container" style={styles.instructions}>
          {instructionsIcon && <Icon name={instructionsIcon} size={24} style={styles.icon} />}
          {instructionsText && <Markdown typo={Typography.H3Mobile}>{instructionsText}</Markdown>}
          {instructionsTextRemarks && (
            <Markdown typo={Typography.BodyMobile} color={Color.TextSecondary}>
              {instructionsTextRemarks}
            </Markdown>
          )}
        </View>
        <View style={styles.fields}>{children}</View>
      </AccountCompletionContainer>
    </StepScreen>
  );
}

const styles = StyleSheet.create({
  actions: { gap: Spacing.betweenCards },
  instructions: { gap: Spacing.inGroup },
  icon: { alignSelf: 'flex-start' },
  fields: { gap: Spacing.betweenFields },
});
