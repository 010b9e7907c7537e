export function imageURIFromBase64(base64: string, mimeType?: string): string {
  return `data:${mimeType || 'image/jpeg'};base64,${base64}`;
}
