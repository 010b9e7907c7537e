import type { BodyPart } from './outlines';

/** The codes by which answers name the areas of the body, for each side of it. */
export const bodyAreas: Record<'front' | 'back', Record<BodyPart | 'entire', string>> = {
  front: {
    head: '3101',
    neck: '3102',
    chest: '3103',
    belly: '3104',
    hips: '3105',
    arms: '3106',
    hands: '3107',
    legs: '3108',
    feet: '3109',
    entire: '3110',
  },
  back: {
    head: '3111',
    neck: '3112',
    chest: '3113',
    belly: '3114',
    hips: '3115',
    arms: '3106',
    hands: '3107',
    legs: '3108',
    feet: '3109',
    entire: '3116',
  },
};
