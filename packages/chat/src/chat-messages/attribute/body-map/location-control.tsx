import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { Spacing } from '#/theme/src/spacing';
import { AttributeSubtypes, type BodySide } from '#/wire/src/messages/attribute';
import type { AreaPress } from '#/zelkui/src/svg-picker/area-press';
import { SvgPicker } from '#/zelkui/src/svg-picker/svg-picker';
import type { AttributeAreaProps } from '../attribute-area-props';
import { toggled } from '../toggled';
import { BodyPartsList } from './body-parts-list';
import { adultLabels, childLabels, type SideSpec, visibleCodes } from './coordinates';
import { SideTabs } from './side-tabs';

interface LocationControlProps {
  question: AttributeAreaProps;
  sides: SideSpec[];
  /** Of the side that is shown; absent where the content has no map, and the chips alone answer. */
  spec: SideSpec | undefined;
  selected: string[];
  isZoomOut: boolean;
  onChangeSelection: (selected: string[]) => void;
  onChangeSide: (side: BodySide) => void;
  /** Tells whether the map has zoomed into what was pressed. */
  onLocationClicked?: (id: string) => boolean;
}

const SIDE_TARGETS = {
  front: ButtonPressTargets.BODYPICKER_FRONT,
  side: ButtonPressTargets.BODYPICKER_SIDE,
  back: ButtonPressTargets.BODYPICKER_BACK,
};

/** One side of the body at a time, whose areas are the values of an attribute. */
export function LocationControl(props: LocationControlProps) {
  const { question, sides, spec, selected, isZoomOut, onChangeSelection, onLocationClicked } = props;
  const { valueList, contentContext, options } = question;
  const [lastSelected, setLastSelected] = useState<string>();
  const [viewChanged, setViewChanged] = useState(false);
  const width = useWindowDimensions().width - 30;
  const isChild = contentContext?.is_child === true;

  const changeSide = (side: BodySide) => {
    track(SIDE_TARGETS[side]);
    setLastSelected(undefined);
    setViewChanged(true);
    props.onChangeSide(side);
  };

  const press = ({ id, fromLabel }: AreaPress) => {
    const isValue = options.includes(id);
    // On a child's map a value is chosen at once, also on the whole body.
    if (!(isChild && isValue) && onLocationClicked?.(id)) return;
    if (!isValue) return;
    if (isChild) track(pressTarget(selected.includes(id), fromLabel));
    setLastSelected(id);
    setViewChanged(false);
    onChangeSelection(toggled(selected, id));
  };

  const tabs = sides.length > 1 && (
    <SideTabs
      sides={sides.map(({ side }) => side)}
      shown={spec?.side}
      labels={question.segmentOptionList}
      onChange={changeSide}
    />
  );
  return (
    <View testID="rootContainer" style={styles.map}>
      {!isChild && tabs}
      {(!isChild || !spec) && <BodyPartsList data={valueList} {...{ selected, onChangeSelection }} />}
      {spec && (
        <SvgPicker
          source={{ uri: spec.url }}
          style={{ width, height: isChild && !isZoomOut ? width + 60 : width, alignSelf: alignmentOf(spec) }}
          shortCodes={visibleCodes(valueList, spec, selected)}
          selected={selected}
          labels={
            isChild ? childLabels(valueList, spec, selected) : adultLabels(valueList, spec, selected, lastSelected)
          }
          contentContext={contentContext}
          colorStyle={question.attributeSubtype === AttributeSubtypes.FULL_LOCATION ? 'light' : 'dark'}
          faceCode={spec.face}
          shouldResetScroll={viewChanged}
          onSelect={press}
        />
      )}
      {isChild && tabs}
    </View>
  );
}

function track(target: string): void {
  void Container.getInstance(Ids.Analytics).trackButtonPress(target);
}

function pressTarget(wasChosen: boolean, fromLabel: boolean | undefined): string {
  if (wasChosen)
    return fromLabel
      ? ButtonPressTargets.BODYPICKER_UNSELECT_ORGAN_LIST
      : ButtonPressTargets.BODYPICKER_UNSELECT_ORGAN_AREA;
  return fromLabel ? ButtonPressTargets.BODYPICKER_SELECT_ORGAN_LIST : ButtonPressTargets.BODYPICKER_SELECT_ORGAN_AREA;
}

function alignmentOf({ alignment }: SideSpec) {
  return alignment === 'start' ? 'flex-start' : alignment === 'end' ? 'flex-end' : 'center';
}

const styles = StyleSheet.create({
  map: { gap: Spacing.inGroup },
});
