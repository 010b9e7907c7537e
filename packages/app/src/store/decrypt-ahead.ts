/** Only a browser has a faster cipher than the one of the transform. */
export const decryptAhead = async (stored: string, _secretKey: string): Promise<string> => stored;
