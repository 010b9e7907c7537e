/** Folders of the app's browser bundles. */
export const builds = {
  /** What members get. */
  production: 'build/web',
  /** Has the kit's gallery too. */
  development: 'build/web-development',
};
