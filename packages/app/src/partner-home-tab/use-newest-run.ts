import { useEffect, useState } from 'react';
import { NewestRun } from '#/utils/src/async/newest-run';

/** The loads of one view; what still runs when the view goes is dropped. */
export function useNewestRun(): NewestRun {
  const [runs] = useState(() => new NewestRun());
  useEffect(() => () => runs.drop(), [runs]);
  return runs;
}
