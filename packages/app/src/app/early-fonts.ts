import { fonts } from '#/platform/src/fonts';
import { getAppTheme } from '#/theme/src/app-theme';
import { fontFilesOf } from '#/theme/src/fonts/font-files';

// The first screen waits for them. A browser can fetch them while it still runs the app's code.
void fonts.load(fontFilesOf(getAppTheme()));
