import { StyleSheet } from 'react-native';
import { Button } from '../button/button';
import { ButtonType } from '../button/button-type';
import { Color } from '../color';
import { Text } from '../text/text';

export interface RowEndProps {
  /** Of the row. To a screen reader it says what the button is about. */
  title?: string;
  buttonTitle?: string;
  onButtonPress?: () => void;
  buttonTestId?: string;
  buttonTitleMarginRight?: number;
  disabledButton?: boolean;
  withChevron?: boolean;
  rightTitle?: string;
}

/** A table row's right part: a text button, a text, a bare chevron or nothing. */
export function RowEnd({ buttonTitle, onButtonPress, buttonTestId, withChevron, rightTitle, ...props }: RowEndProps) {
  if (buttonTitle) {
    return (
      <Button
        type={ButtonType.Inline}
        title={buttonTitle}
        accessibilityLabel={props.title ? `${props.title}, ${buttonTitle}` : undefined}
        onPress={onButtonPress}
        disabled={props.disabledButton}
        rightIconName={withChevron ? 'chevron2' : undefined}
        rightIconFlipRTL
        style={{ marginEnd: props.buttonTitleMarginRight }}
        testID={buttonTestId}
      />
    );
  }
  if (rightTitle) return <Text color={Color.GeneralSubdued}>{rightTitle}</Text>;
  if (!withChevron) return null;
  return (
    <Button
      type={ButtonType.Inline}
      rightIconName="chevron"
      rightIconFlipRTL
      accessibilityLabel={props.title}
      style={styles.chevron}
      onPress={onButtonPress}
      testID={buttonTestId}
    />
  );
}

// As large as a finger, within the row's own height.
const styles = StyleSheet.create({
  chevron: { minWidth: 44, minHeight: 44, marginVertical: -12, justifyContent: 'flex-end' },
});
