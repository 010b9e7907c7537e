import type { PropsWithChildren } from 'react';
import { resetAtLogout } from '#/utils/src/async/session-scope';
import { FlowManager } from './flow-manager';
import { FlowManagerContext } from './flow-manager-context';

const flowManager = new FlowManager();

resetAtLogout(() => flowManager.forgetMember());

/** Stands around the root navigator: a flow outlives the screen that began it. */
export function FlowManagerProvider({ children }: PropsWithChildren) {
  return <FlowManagerContext value={flowManager}>{children}</FlowManagerContext>;
}
