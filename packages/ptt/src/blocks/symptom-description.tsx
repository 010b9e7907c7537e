import { useState } from 'react';
import { LayoutAnimation, type LayoutAnimationConfig, StyleSheet, View } from 'react-native';
import { Spacing } from '#/theme/src/spacing';
import type { ConditionDescription } from '#/wire/src/ptt';
import { Button } from '#/zelkui/src/button/button';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { Color } from '#/zelkui/src/color';
import { RegularMarkdown } from './text-roles';

/** What follows the first of these in a description is shown on request. */
const SEPARATOR = '&nbsp;';

const UNFOLDING: LayoutAnimationConfig = {
  duration: 200,
  create: { type: 'linear', property: 'opacity', duration: 800 },
  update: { type: 'linear', property: 'opacity' },
  delete: { type: 'linear', property: 'opacity', duration: 100 },
};

export function SymptomDescription({ symptomText, readMoreButtonText, readLessButtonText }: ConditionDescription) {
  const [showMoreText, setShowMoreText] = useState(false);
  if (!symptomText) return null;
  const [shown, ...rest] = symptomText.split(SEPARATOR);
  const hidden = rest.join(SEPARATOR);
  // What nothing could unfold is shown at once.
  const isFoldable = Boolean(hidden && readMoreButtonText && readLessButtonText);
  const toggle = () => {
    LayoutAnimation.configureNext(UNFOLDING);
    setShowMoreText(!showMoreText);
  };

  return (
    <View style={styles.description}>
      <RegularMarkdown testID="ptt.visibletext" useWebviewToOpenLinks>
        {shown}
      </RegularMarkdown>
      {hidden && (showMoreText || !isFoldable) ? (
        <View testID="ptt.hiddentext" style={styles.hidden}>
          <RegularMarkdown useWebviewToOpenLinks>{hidden}</RegularMarkdown>
        </View>
      ) : null}
      {isFoldable && (
        <Button
          testID="ptt.read_more_toggle"
          type={ButtonType.Inline}
          title={showMoreText ? readLessButtonText : readMoreButtonText}
          textAlign="left"
          colorOverride={Color.ButtonBlueText}
          accessibilityRole="button"
          accessibilityState={{ expanded: showMoreText }}
          style={styles.toggle}
          onPress={toggle}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  description: { marginBottom: 25 },
  hidden: { marginTop: Spacing.betweenCards },
  toggle: { alignSelf: 'flex-start', marginTop: 10 },
});
