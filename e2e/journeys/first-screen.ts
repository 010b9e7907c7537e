/*
 * Opens the app, waits for its first text and takes a picture.
 */
import type { Journey } from '../harness/journey';

export const firstScreen: Journey = {
  name: 'first-screen',
  async walk(person) {
    await person.opensApp();
    await person.sees('Zelk');
    await person.picture('first');
  },
};
