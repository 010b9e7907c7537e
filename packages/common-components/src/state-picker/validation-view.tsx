import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import type { StateOption } from '#/wire/src/states';
import { useAnnouncement } from '#/zelkui/src/accessibility/use-announcement';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';

interface ValidationViewProps {
  state: StateOption;
  allowContinue: boolean;
  onStateReselect: () => void;
  onPrimaryButtonPress: () => void;
}

/** Nothing in the app shows it yet. Says that no clinician serves a state, and lets the member go on with another. */
export function ValidationView({ state, allowContinue, onStateReselect, onPrimaryButtonPress }: ValidationViewProps) {
  const content = Container.getInstance(Ids.Content);
  return (
    <View style={styles.view}>
      <Note
        title={content.getString(
          'state.picker.sheet.validation.view.note.title',
          'No clinicians available in your state',
        )}
      >
        {content.getString(
          'state.picker.sheet.validation.view.note.description',
          'We’re working hard to bring our service to your location as quickly as possible.',
        )}
      </Note>
      <DropdownButton
        title={content.getString('state.picker.sheet.validation.view.state.dropdown.title', 'State')}
        value={state.display}
        placeholder={content.getString('state.picker.sheet.validation.view.state.dropdown.placeholder', 'Select state')}
        onDropdownButtonPress={onStateReselect}
      />
      <ZelkButton
        title={content.getString('state.picker.sheet.validation.view.state.continue.button.title', 'Continue')}
        disabled={!allowContinue}
        onPress={onPrimaryButtonPress}
      />
    </View>
  );
}

function Note({ title, children }: { title: string; children: string }) {
  const borderColor = colorFromTheme(useTheme(), Color.GeneralSubtle);
  useAnnouncement(`${title} ${children}`);
  return (
    <View role="alert" style={[styles.note, { borderColor }]}>
      <Text typo={Typography.InfoInfoBold}>{title}</Text>
      <Text typo={Typography.InfoInfo}>{children}</Text>
    </View>
  );
}

interface DropdownButtonProps {
  title: string;
  value: string;
  placeholder: string;
  onDropdownButtonPress: () => void;
}

function DropdownButton({ title, value, placeholder, onDropdownButtonPress }: DropdownButtonProps) {
  const [isDown, setIsDown] = useState(false);
  const borderColor = colorFromTheme(useTheme(), isDown ? Color.Blue45 : Color.Gray40);
  return (
    <View style={styles.field}>
      {title ? <Text typo={Typography.SystemLabel}>{title}</Text> : null}
      <Pressable
        accessibilityRole="button"
        onPressIn={() => setIsDown(true)}
        onPressOut={() => setIsDown(false)}
        onPress={onDropdownButtonPress}
        style={[styles.dropdown, { borderColor }]}
      >
        <Text typo={Typography.BodyMobile} style={styles.value}>
          {value || placeholder}
        </Text>
        <Icon name="chevronDown" size={20} color={Color.TextGeneral} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  view: { gap: Spacing.betweenFields, paddingHorizontal: Spacing.margin, paddingVertical: Spacing.inCard },
  note: { gap: Spacing.tight, padding: Spacing.inCard, borderWidth: 1, borderRadius: 8 },
  field: { gap: Spacing.inGroup },
  dropdown: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    paddingHorizontal: Spacing.inCard,
    borderWidth: 1,
    borderRadius: 8,
  },
  value: { flex: 1, textTransform: 'capitalize' },
});
