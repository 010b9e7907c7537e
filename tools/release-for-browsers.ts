import { app } from '../configuration/app';
import { findMissingServices } from '../configuration/environments/deployed';
import { exportApp } from './export-app';

const [folder, maps] = ['build/release', 'build/release-maps'];

/** `tsx tools/release-for-browsers.ts`: what a web host serves, and beside it the maps by which its crash reports are read. */
exportApp({ platforms: ['web'], folder, maps }).then(
  () => {
    console.log(`The app is in ${folder}. Keep ${maps} for crash reports, and don't publish it.`);
    const missing = findMissingServices(app.extra?.configuration);
    if (missing.length > 0) console.log(`The build lacks these:\n${missing.join('\n')}`);
  },
  (error: Error) => {
    console.error(error.message);
    process.exit(1);
  },
);
