// Written by `npm run update-seed`.

/**
 * Tells the content of one version of the app from that of another. A merge of two branches keeps the lines of both, which
 * is an id of its own.
 */
export const seedId = `
e4791fabedf58152
`;
