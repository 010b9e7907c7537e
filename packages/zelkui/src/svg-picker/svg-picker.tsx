import { useState } from 'react';
import { type GestureResponderEvent, type LayoutRectangle, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import type { ContentContext } from '#/services/src/contracts/content';
import { Color } from '../color';
import { colorFromTheme } from '../style/color-from-theme';
import { Svg, type SvgProps } from '../svg/svg';
import { useSecondTaps } from '../touchable/second-taps';
import { adultAreas } from './adult-areas';
import type { AreaPress } from './area-press';
import type { BodyLabel } from './body-label';
import { childAreas } from './child-areas';
import { FloatingLabels } from './floating-labels';
import { LabelRow } from './label-row';

interface SvgPickerProps extends Pick<SvgProps, 'source' | 'style' | 'onLoad'> {
  /** Codes of the areas that can be chosen now. */
  shortCodes?: readonly string[];
  /** Codes of the chosen ones. The owner keeps them: a press alone changes nothing. */
  selected?: readonly string[];
  labels?: readonly BodyLabel[];
  onSelect?: (press: AreaPress) => void;
  /** A child's picture has its labels in a row above it. */
  contentContext?: ContentContext;
  /** Colours for the labels of a child's picture; dark unless "light". */
  colorStyle?: string;
  faceCode?: string;
  /** Takes the row of labels back to its start. */
  shouldResetScroll?: boolean;
}

const colors = {
  light: {
    selectedNodeColor: Color.ClickableAreaSelectedLight,
    selectedLabelColor: Color.LabelSelectedLight,
    selectedLabelTextColor: Color.LocationPickerLabelTextLight,
  },
  dark: {
    selectedNodeColor: Color.ClickableAreaSelectedDark,
    selectedLabelColor: Color.LabelSelectedDark,
    selectedLabelTextColor: Color.LocationPickerLabelTextDark,
  },
};

/** A picture of the body whose areas can be chosen. */
export function SvgPicker({ contentContext, ...props }: SvgPickerProps) {
  return contentContext?.is_child === true ? <ChildPicker {...props} /> : <AdultPicker {...props} />;
}

function AdultPicker({ source, style, onLoad, shortCodes = [], selected = [], labels = [], onSelect }: SvgPickerProps) {
  const color = colorFromTheme(useTheme(), Color.TextGeneral);
  const [width, setWidth] = useState(0);
  const [origin, setOrigin] = useState({ x: 0, y: 0 });
  const [frames, setFrames] = useState<Record<string, LayoutRectangle>>({});
  const nodeCallback = adultAreas({
    shortCodes,
    selected,
    color,
    onPress: usePress(onSelect),
    onLayout: (key, frame) => setFrames((known) => ({ ...known, [key]: frame })),
  });
  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <Svg {...{ source, style, onLoad, nodeCallback }} hideMask onSvgLayout={setOrigin} testID="SvgPicker" />
      <FloatingLabels {...{ labels, frames, origin, onSelect }} containerWidth={width} />
    </View>
  );
}

function ChildPicker({
  source,
  style,
  onLoad,
  shortCodes = [],
  selected = [],
  labels = [],
  onSelect,
  colorStyle,
  faceCode,
  shouldResetScroll = false,
}: SvgPickerProps) {
  const look = colors[colorStyle === 'light' ? 'light' : 'dark'];
  const nodeCallback = childAreas({
    shortCodes,
    selected,
    faceCode,
    selectedColor: colorFromTheme(useTheme(), look.selectedNodeColor),
    onPress: usePress(onSelect),
  });
  return (
    <View>
      <LabelRow
        {...{ labels, shouldResetScroll, onSelect }}
        selectedColor={look.selectedLabelColor}
        selectedTextColor={look.selectedLabelTextColor}
      />
      <Svg {...{ source, style, onLoad, nodeCallback }} hideMask testID="SvgPicker" />
    </View>
  );
}

/** A double tap on a map that zooms in would choose whatever then lies under the finger. */
function usePress(onSelect: SvgPickerProps['onSelect']) {
  const isSecondTap = useSecondTaps();
  return (press: AreaPress, event: GestureResponderEvent) => {
    if (!isSecondTap(event)) onSelect?.(press);
  };
}
