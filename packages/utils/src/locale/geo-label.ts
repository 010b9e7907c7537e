/** Countries for which the app has features of their own. */
export const GeoLabel = { US: 'US', IL: 'IL', ID: 'ID', BR: 'BR', MX: 'MX', HN: 'HN', GT: 'GT' } as const;

export type GeoLabel = (typeof GeoLabel)[keyof typeof GeoLabel];
