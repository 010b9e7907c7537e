export interface MultiMember {
  isPedsAlpha(): boolean;
}
