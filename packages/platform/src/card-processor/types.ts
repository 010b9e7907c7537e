export interface CardProcessor {
  start(publishableKey: string, merchantIdentifier: string): Promise<void>;
}
