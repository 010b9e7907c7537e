import type { GestureResponderEvent, LayoutRectangle } from 'react-native';
import {
  SVG_KEY_REDURIVORE_ID,
  SVG_KEY_REDURIVORE_TYPE,
  SVG_TYPE_MARKER,
  SVG_TYPE_SHORTCODE,
} from '#/wire/src/body-pictures';
import type { SvgNodeCallback } from '../svg/svg-node';
import type { AreaPress } from './area-press';
import { areaTestId } from './area-test-id';

interface AdultAreas {
  shortCodes: readonly string[];
  selected: readonly string[];
  color: string | undefined;
  onPress: (press: AreaPress, event: GestureResponderEvent) => void;
  /** Under the area's code, or "marker-" and the code. */
  onLayout: (key: string, frame: LayoutRectangle) => void;
}

/** Tints the areas that can be chosen, the chosen ones more, and leaves out the others. */
export function adultAreas({ shortCodes, selected, color, onPress, onLayout }: AdultAreas): SvgNodeCallback {
  return (node, walk) => {
    const { [SVG_KEY_REDURIVORE_TYPE]: type, [SVG_KEY_REDURIVORE_ID]: id } = node.props;
    if (type !== SVG_TYPE_SHORTCODE && type !== SVG_TYPE_MARKER) return node;
    if (typeof id !== 'string' || !id) return undefined;
    if (type === SVG_TYPE_MARKER) {
      // Too small to be seen, yet it has a place.
      return { ...node, props: { ...node.props, r: 0.1, onLayout: (frame) => onLayout(markerKey(id), frame) } };
    }
    if (!shortCodes.includes(id)) return undefined;
    return {
      ...node,
      props: {
        ...node.props,
        fill: color,
        fillOpacity: selected.includes(id) ? 0.7 : 0.3,
        onPress: (event) => onPress({ id }, event),
        onLayout: (frame) => onLayout(id, frame),
        testID: areaTestId(id, walk),
      },
    };
  };
}

export function markerKey(id: string): string {
  return `marker-${id}`;
}
