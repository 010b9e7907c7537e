/** Phones print nothing of the app. */
export const useIsPrinted = () => false;
