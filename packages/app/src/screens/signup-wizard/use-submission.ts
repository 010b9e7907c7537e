import { useRef } from 'react';
import { useIsFocusEffect } from '#/utils/src/screen/use-is-focus-effect';
import type { ComponentWithActivityProps } from '#/zelkui/src/decorators/use-activity';

/** Sends what a prompt asked for, behind the busy overlay. A second tap meanwhile sends nothing and has no result. */
export function useSubmission({ showActivity, hideActivity }: ComponentWithActivityProps) {
  const isSending = useRef(false);

  // A login may lead on to an onboarding, which covers the prompt for as long as the person thinks.
  useIsFocusEffect({ onDidBlur: hideActivity });

  return async <Result>(send: () => Promise<Result>): Promise<Result | undefined> => {
    if (isSending.current) return undefined;
    isSending.current = true;
    showActivity();
    try {
      return await send();
    } finally {
      isSending.current = false;
      hideActivity();
    }
  };
}
