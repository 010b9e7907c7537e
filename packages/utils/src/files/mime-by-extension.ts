/** Kinds of pictures that the app takes and shows, by the ending of their file. */
export const mimeByExtension: Record<string, string | undefined> = {
  png: 'image/png',
  jpeg: 'image/jpeg',
  jpg: 'image/jpeg',
};
