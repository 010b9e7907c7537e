// Written by `npm run update-seed`.

/**
 * Tells the content of one version of the app from that of another. A merge of two branches keeps the lines of both, which
 * is an id of its own.
 */
export const seedId = `
f8a2f90f9c03882a
9310dfd76771d360
cef5b49136e5c665
37f5111624300ee9
9de99fe3c8b774e2
67f27cab7f815b47
`;
