/** The code in a text message, "123456 is your code". */
export function parseCodeFromMessage(message: string): string | undefined {
  return message.match(/\b\d{6}\b/)?.[0];
}
