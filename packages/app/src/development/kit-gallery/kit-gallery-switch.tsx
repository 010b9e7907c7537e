/*
 * Renders the gallery in place of the app whenever there is a gallery request, and in that case
 * hides the splash screen itself.
 */
import { type ComponentType, useEffect } from 'react';
import { splashScreen } from '#/platform/src/splash-screen';
import { KitGallery } from './kit-gallery';
import { useGalleryRequest } from './use-gallery-request';

export function KitGallerySwitch({ App }: { App: ComponentType }) {
  const request = useGalleryRequest();
  useEffect(() => {
    if (request) void splashScreen.hide();
  }, [request]);
  return request ? <KitGallery {...request} /> : <App />;
}
