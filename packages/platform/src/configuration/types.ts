/** The table of text values fixed when the app is built; `undefined` where the build leaves a key out. Later reads see changes. */
export type BuildConfiguration = Record<string, string | undefined>;
