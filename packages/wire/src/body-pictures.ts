/**
 * Body pictures are SVG documents whose shapes say which area of the body they are. Pictures of adults say it in
 * attributes of a namespace, `redurivore:type="shortCode" redurivore:id="3101"`; those of children in the id,
 * `id="shortCode.3101"`.
 */
export const SVG_KEY_ID = 'id';
export const SVG_KEY_REDURIVORE_ID = 'redurivore:id';
export const SVG_KEY_REDURIVORE_TYPE = 'redurivore:type';

/** An area that can be chosen; one area may have several shapes. */
export const SVG_TYPE_SHORTCODE = 'shortCode';
/**
 * A circle. An adult's says where an area's label points; a child's can be pressed and names two areas,
 * `id="marker.PRESSED.PAINTED"`.
 */
export const SVG_TYPE_MARKER = 'marker';
