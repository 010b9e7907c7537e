import { useIsLow } from '#/zelkui/src/page/use-is-low';

/** On a lower screen, offers at its foot would leave less than half of it for what they follow. There they scroll along. */
const LOWEST_FOR_OFFERS = 640;

export const useScrollingOffers = () => useIsLow(LOWEST_FOR_OFFERS);
