export function isSvgAddress(uri: string): boolean {
  return /^[^?#]*\.svg([?#]|$)|^data:image\/svg/i.test(uri);
}
