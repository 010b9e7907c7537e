import { useEffect, useState } from 'react';
import { DevSettings } from 'react-native';
import type { GalleryRequest } from './gallery-request';

/** On a phone the developer menu opens the gallery and closes it. */
export function useGalleryRequest(): GalleryRequest | undefined {
  const [isOpen, setOpen] = useState(false);
  useEffect(() => DevSettings.addMenuItem('Kit gallery', () => setOpen((wasOpen) => !wasOpen)), []);
  return isOpen ? {} : undefined;
}
