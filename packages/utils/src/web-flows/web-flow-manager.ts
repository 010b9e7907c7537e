import type { WebFlowAction, WebFlowSpec } from '#/services/src/contracts/web-flows-registry';
import type { Settlement } from '#/utils/src/async/settle-once';
import { createLogger } from '#/utils/src/logging/create-logger';

const log = createLogger('utils/src/web-flows/web-flow-manager');

/** Runs the actions that the page of one open flow asks for, and ends the flow with the result of a terminating one. */
export class WebFlowManager {
  constructor(
    private readonly spec: WebFlowSpec,
    private readonly name: string,
    private readonly outcome: Settlement<unknown>,
  ) {}

  /** The page posts {"action": …, "payload"?: …} as text. Any other text is for the flow's default action. */
  async handleWebFlowActions(data: string): Promise<void> {
    const message = parse(data);
    const named = message && this.findAction(message.action);
    const action = named ?? this.findAction('default');
    if (!action) {
      log.warn('A page asked for an action that its flow lacks', undefined, { flow: this.name });
      return;
    }
    try {
      const result = action.callback(named ? message?.payload : data);
      // Before anything is awaited: the action may just have closed the page.
      if (action.isTerminating) this.outcome.resolve(result);
      await result;
    } catch (error) {
      log.error('An action of a web flow failed', error, { flow: this.name });
      if (action.isTerminating) this.outcome.reject(error);
    }
  }

  private findAction(name: string): WebFlowAction | undefined {
    const { flowActions } = this.spec;
    return Object.hasOwn(flowActions, name) ? flowActions[name] : undefined;
  }
}

function parse(data: string): { action: string; payload?: unknown } | undefined {
  try {
    const message: unknown = JSON.parse(data);
    if (typeof message !== 'object' || message === null || !('action' in message)) return undefined;
    const payload = 'payload' in message ? message.payload : undefined;
    return typeof message.action === 'string' ? { action: message.action, payload } : undefined;
  } catch {
    return undefined;
  }
}
