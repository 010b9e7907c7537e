import type { NavigationProp, ParamListBase } from '@react-navigation/core';

/** Tells when the member is back on a screen that they had left. The focus that its opening brings doesn't count. */
export function listenToReturn(navigation: NavigationProp<ParamListBase>, onReturn: () => void): () => void {
  let isLeft = false;
  const stops = [
    navigation.addListener('blur', () => {
      isLeft = true;
    }),
    navigation.addListener('focus', () => {
      if (isLeft) onReturn();
    }),
  ];
  return () => {
    for (const stop of stops) stop();
  };
}
