import type { Section } from './section';
import { buttons } from './sections/buttons';
import { colors } from './sections/colors';
import { headers } from './sections/headers';
import { icons } from './sections/icons';
import { markdown } from './sections/markdown';
import { typeStyles } from './sections/type-styles';

export const sections: Section[] = [buttons, headers, icons, markdown, typeStyles, colors];
