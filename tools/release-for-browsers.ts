import { app } from '../configuration/app';
import { findMissingServices } from '../configuration/environments/deployed';
import { exportApp } from './export-app';

const [folder, maps] = ['build/release', 'build/release-maps'];

/** `tsx tools/release-for-browsers.ts`: what a web host serves, and beside it the maps by which its crash reports are read. */
exportApp({ platforms: ['web'], folder, maps }).then(
  () => {
    const { configuration } = app.extra ?? {};
    console.log(`The app for "${configuration.ENVIRONMENT}" is in ${folder}.`);
    console.log(`Keep ${maps} for crash reports, and don't publish it.`);
    const missing = findMissingServices(configuration);
    if (missing.length > 0) console.log(`The build lacks these:\n${missing.join('\n')}`);
  },
  (error: Error) => {
    console.error(error.message);
    process.exit(1);
  },
);
