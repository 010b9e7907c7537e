export interface MobileAnalytics {
  logEvent(name: string, parameters: Record<string, unknown>): Promise<void>;
  setUserId(id: string | null): Promise<void>;
  setUserProperty(name: string, value: string | null): Promise<void>;
  getInstanceId(): Promise<string | null>;
}
