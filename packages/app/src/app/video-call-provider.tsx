import type { PropsWithChildren } from 'react';
import { useSelector } from 'react-redux';
import { StreamIOProvider } from '#/video-call/src/stream-io-provider';
import type { RootState } from '../store/root-reducer';
import { getId } from '../store/user/user-getters';

/** Video calls belong to whoever is the user. */
export function VideoCallProvider({ children }: PropsWithChildren) {
  const userId = useSelector(({ user }: RootState) => getId(user));
  return <StreamIOProvider userId={userId}>{children}</StreamIOProvider>;
}
