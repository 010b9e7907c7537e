/*
 * Gathers the sections into the one list from which the gallery draws its tabs and finds its
 * content. A new section appears once it is imported and added here.
 */
import type { Section } from './section';
import { activity } from './sections/activity';
import { animations } from './sections/animations';
import { buttons } from './sections/buttons';
import { choices } from './sections/choices';
import { colors } from './sections/colors';
import { commonControls } from './sections/common-controls';
import { expandableHeaders } from './sections/expandable-headers';
import { headers } from './sections/headers';
import { icons } from './sections/icons';
import { inputs } from './sections/inputs';
import { listItems } from './sections/list-items';
import { markdown } from './sections/markdown';
import { pictures } from './sections/pictures';
import { popups } from './sections/popups';
import { rows } from './sections/rows';
import { screenParts } from './sections/screen-parts';
import { tabBar } from './sections/tab-bar';
import { typeStyles } from './sections/type-styles';
import { vectorIcons } from './sections/vector-icons';
import { zelkButtons } from './sections/zelk-buttons';

/**
 * The order is that of the tabs, and the first entry is what opens by default. The tuple type
 * demands at least one, so that fallback exists. Titles must differ, as they serve as keys and for
 * lookup.
 */
export const sections: [Section, ...Section[]] = [
  buttons,
  zelkButtons,
  screenParts,
  headers,
  inputs,
  rows,
  markdown,
  icons,
  vectorIcons,
  animations,
  pictures,
  typeStyles,
  colors,
  popups,
  expandableHeaders,
  activity,
  choices,
  commonControls,
  listItems,
  tabBar,
];
