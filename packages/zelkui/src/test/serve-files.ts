/** Answers requests with these texts by address, and any other address with 404. */
export function serveFiles(files: Record<string, string>): void {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address) => {
    const text = files[String(address)];
    return new Response(text, { status: text === undefined ? 404 : 200 });
  });
}
