/**
 * For a control at the screen's edge, or in a frame that cuts off what is around it, and for whatever holds such controls:
 * the page's own style draws a browser's keyboard focus inside of them.
 */
export const focusInside = { dataSet: { focus: 'inside' } };
