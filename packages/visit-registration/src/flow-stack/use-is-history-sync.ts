import { NavigationContext } from '@react-navigation/core';
import { useContext } from 'react';
import { FlowNames } from '#/utils/src/flow-manager/flow-manager-context';

/** Whether a screen that serves both flows stands in the stack of the medical history's. */
export function useIsHistorySync(): boolean {
  return useContext(NavigationContext)?.getId() === FlowNames.MEDICAL_HISTORY_SYNC_PREP;
}
