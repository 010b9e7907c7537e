/*
 * Hands the screen's pixel ratio to the content store and registers one shared Content for the
 * whole app.
 */
import { PixelRatio } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Content } from './content';
import { drelmContentful } from './content-store';

export function init(): void {
  drelmContentful.pixelRatio = PixelRatio.get();
  Container.registerProvider(Ids.Content, () => new Content(), { lifetime: 'singleton' });
}
