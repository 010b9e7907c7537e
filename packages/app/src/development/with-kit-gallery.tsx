import type { ComponentType } from 'react';

/** In a development build the kit's gallery stands in for the app when it is asked for. */
export function withKitGallery(App: ComponentType): ComponentType {
  // The bundler drops what stands inside this condition from all other builds, the gallery's code included.
  if (__DEV__) {
    const { KitGallerySwitch }: typeof import('./kit-gallery/kit-gallery-switch') =
      require('./kit-gallery/kit-gallery-switch');
    return () => <KitGallerySwitch App={App} />;
  }
  return App;
}
