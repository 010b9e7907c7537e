import calls from 'react-native-incall-manager';

/** A phone would play a call into the ear of somebody who looks at it. A headset, also a wireless one, goes first. */
export const loudspeaker = {
  start: () => calls.start({ media: 'video' }),
  stop: () => calls.stop(),
};
