import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { Color, type ColorName } from '../color';
import { getEditionLook } from '../style/edition-look';
import { Text } from '../text/text';
import { Touchable } from '../touchable/touchable';
import { Typography } from '../typography';
import { View as KitView } from '../view/view';
import type { AreaPress } from './area-press';
import type { BodyLabel } from './body-label';

interface LabelRowProps {
  labels: readonly BodyLabel[];
  selectedColor: ColorName;
  selectedTextColor: ColorName;
  shouldResetScroll: boolean;
  onSelect?: (press: AreaPress) => void;
}

const TOUCH_AREA = { top: 6, bottom: 6 };

/** The areas' names above the picture, to scroll through. */
export function LabelRow({ labels, selectedColor, selectedTextColor, shouldResetScroll, onSelect }: LabelRowProps) {
  const row = useRef<ScrollView>(null);
  useEffect(() => {
    if (shouldResetScroll) row.current?.scrollTo({ x: 0, y: 0, animated: false });
  });
  const textColor = getEditionLook().bodyParts;

  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      onScrollBeginDrag={() =>
        Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.BODYPICKER_SCROLL_ORGAN)
      }
      testID="labels_scrollview"
      style={styles.row}
      contentContainerStyle={styles.labels}
    >
      {labels.map(({ id, label, selected }) => (
        <Touchable
          key={id}
          accessibilityRole="button"
          accessibilityState={{ selected }}
          hitSlop={TOUCH_AREA}
          testID={`location.label.${id}`}
          onPress={() => onSelect?.({ id, fromLabel: true })}
        >
          <KitView backgroundColor={selected ? selectedColor : Color.LabelDefault} style={styles.label}>
            <Text typo={Typography.BodyWidgetLabel} color={selected ? selectedTextColor : textColor}>
              {label}
            </Text>
          </KitView>
        </Touchable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0, zIndex: 5 },
  labels: { flexGrow: 1, justifyContent: 'center', gap: 8, padding: 12, paddingBottom: 18 },
  label: { borderRadius: 100, paddingVertical: 6, paddingHorizontal: 14 },
});
