/** Bubbles of one sender stand closer together. */
export function getContainerTopMargin(isSameSender = false, isRtl = false, isPreviousMessage = false): number {
  const margin = isSameSender && !isPreviousMessage ? 10 : 20;
  return isRtl ? margin - 5 : margin;
}

/** History is added from the newest message backwards, so there a bubble knows the sender below it and pulls that one up. */
export function getContainerBottomMargin(isSameSender = false, isRtl = false, isPreviousMessage = false): number {
  if (!isSameSender || !isPreviousMessage) return 0;
  return isRtl ? -5 : -10;
}
