import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';

interface ConditionsDisclaimerProps {
  showDisclaimer: boolean;
  showSeparator?: boolean;
  /** Markdown. */
  disclaimer: string | undefined;
}

/** The medical disclaimer under results and assessments. */
export const ConditionsDisclaimer = memo(function ConditionsDisclaimer(props: ConditionsDisclaimerProps) {
  if (!props.showDisclaimer) return null;
  return (
    <>
      {props.showSeparator ? (
        <View backgroundColor={Color.Divider} style={styles.rule} />
      ) : (
        <View height={Spacing.inGroup} />
      )}
      <Markdown typo={Typography.SystemInfo} linkColor={Color.GeneralAction} textAlign="center" useWebviewToOpenLinks>
        {props.disclaimer}
      </Markdown>
    </>
  );
});

/** Every edition shows it. */
export function shouldShowDisclaimer(): boolean {
  return true;
}

const styles = StyleSheet.create({
  rule: { alignSelf: 'stretch', height: 1, marginVertical: Spacing.inCard },
});
