import type { ComponentType } from 'react';
import { KitGallery } from './kit-gallery';
import { useGalleryRequest } from './use-gallery-request';

export function KitGallerySwitch({ App }: { App: ComponentType }) {
  const request = useGalleryRequest();
  return request ? <KitGallery {...request} /> : <App />;
}
