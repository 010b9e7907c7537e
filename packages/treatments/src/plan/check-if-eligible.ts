/** Whether somebody may have a treatment, by the result of their assessment. */
export function checkIfEligible({ result }: { result?: string }): boolean {
  return result === 'eligible';
}
