import { useRemoteFile } from '../remote-file/use-remote-file';
import type { AnimationData } from './animation-data';

/** The animation at an address; nothing until it is there, or where it is none. */
export function useRemoteAnimation(url: string | undefined): AnimationData | undefined {
  return useRemoteFile(url, readAnimation);
}

async function readAnimation(response: Response): Promise<AnimationData> {
  const animation: AnimationData | undefined = await response.json();
  if (!Array.isArray(animation?.layers)) throw new Error('Not an animation');
  return animation;
}
