const EMAIL =
  /^(?=.{1,64}@)[^\s@."(),:;<>[\]\\]+(\.[^\s@."(),:;<>[\]\\]+)*@([a-z\d]([a-z\d-]{0,61}[a-z\d])?\.)+[a-z]{2,63}$/i;

export function isValidEmail(text: string | undefined): boolean {
  return EMAIL.test(text ?? '');
}
