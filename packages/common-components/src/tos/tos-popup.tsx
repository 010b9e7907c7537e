import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Button } from '#/zelkui/src/button/button';
import { Color } from '#/zelkui/src/color';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';

export interface TosPopupProps {
  /** Markdown. */
  body?: string;
  /** Without it there is no button. */
  submitTitle?: string;
  submitTestID?: string;
  onSubmit?: () => void;
  disabled?: boolean;
}

/** Terms or a disclaimer with the button that accepts them: the body of a generic popup. */
export function TosPopup({ body, submitTitle, submitTestID, onSubmit, disabled = false }: TosPopupProps) {
  const theme = useTheme();
  const { height } = useWindowDimensions();
  const [shownHeight, setShownHeight] = useState(0);
  const [textHeight, setTextHeight] = useState(0);
  const isCut = shownHeight > 0 && textHeight > shownHeight;

  return (
    <View style={[styles.popup, { maxHeight: (height * 5) / 6 }]}>
      <ScrollView
        accessible={false}
        style={styles.scroller}
        contentContainerStyle={styles.text}
        onLayout={({ nativeEvent }) => setShownHeight(nativeEvent.layout.height)}
        onContentSizeChange={(_, fullHeight) => setTextHeight(fullHeight)}
      >
        <Markdown>{body}</Markdown>
      </ScrollView>
      {submitTitle && (
        <View
          testID="tos_submit_area"
          style={[
            styles.submitArea,
            { backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat) },
            isCut && { boxShadow: '0 0 10px rgba(0, 0, 0, 0.1)' },
          ]}
        >
          <Button
            disabled={disabled}
            testID={submitTestID}
            onPress={onSubmit}
            style={[styles.submit, { backgroundColor: colorFromTheme(theme, Color.DisclaimerAcceptButton) }]}
          >
            {submitTitle}
          </Button>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  popup: { flexShrink: 1 },
  scroller: { flexGrow: 0, flexShrink: 1 },
  text: { padding: 20 },
  submitArea: { alignItems: 'center', padding: 20 },
  submit: { minWidth: 160, minHeight: 44 },
});
