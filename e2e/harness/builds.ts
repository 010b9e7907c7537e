/** Runs beside each other need a folder each. */
const FOLDER = process.env.JOURNEY_BUILDS ?? 'build';

/** Folders of the app's browser bundles. */
export const builds = {
  /** What members get. */
  production: `${FOLDER}/web`,
  /** Has the kit's gallery too. */
  development: `${FOLDER}/web-development`,
};
