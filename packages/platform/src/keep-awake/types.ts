export interface KeepAwake {
  activate(tag: string): void;
  deactivate(tag: string): void;
}
