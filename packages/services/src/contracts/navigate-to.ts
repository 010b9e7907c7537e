export interface NavigateTo {
  login(): void;
}
