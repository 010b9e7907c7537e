import { Asset } from 'expo-asset';
import type { Sounds } from './types';

export const sounds: Sounds = {
  async load(file) {
    const audio = new Audio(Asset.fromModule(file).uri);
    await happened(audio, 'canplaythrough');
    return {
      async play() {
        audio.currentTime = 0;
        const end = happened(audio, 'ended');
        await audio.play();
        await end;
      },
    };
  },
};

function happened(audio: HTMLAudioElement, event: 'canplaythrough' | 'ended'): Promise<void> {
  return new Promise((resolve, reject) => {
    audio.addEventListener(event, () => resolve(), { once: true });
    audio.addEventListener('error', () => reject(new Error(audio.error?.message)), { once: true });
  });
}
