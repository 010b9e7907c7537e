export interface WebFlowAction {
  /** Gets what the page sent; its result is the flow's outcome when the action ends the flow. */
  callback: (payload: unknown) => unknown;
  isTerminating?: boolean;
}

export interface WebFlowSpec {
  source: { uri: string; headers?: Record<string, string> };
  /** By the name that the page posts. */
  flowActions: Record<string, WebFlowAction>;
  analyticsScreenName: string;
  testID?: string;
  showHeader?: boolean;
  invert?: boolean;
}

export interface WebFlowGetterOptions {
  /** Added to the page request's own. */
  headers?: Record<string, string>;
  [option: string]: unknown;
}

export type WebFlowGetter = (options?: WebFlowGetterOptions) => Promise<WebFlowSpec>;

/** Implemented in `app/src/web-flows/web-flows`. */
export interface WebFlowsRegistry {
  registerFlow(name: string, getter: WebFlowGetter): void;
  hasFlow(name: string): boolean;
  /** Opens the flow, or with `refresh` replaces the open one. Throws for a name that was not registered. */
  triggerFlow(name: string, refresh?: boolean, options?: WebFlowGetterOptions): Promise<unknown>;
}
