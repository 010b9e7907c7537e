import { errors, type Locator, type Page } from 'playwright-core';

type Call = (...args: unknown[]) => unknown;

/** What somebody does on a page, as opposed to what they look at. */
const DEEDS = ['click', 'dblclick', 'tap', 'fill', 'pressSequentially', 'dispatchEvent', 'evaluate'];
const LOOKS = ['waitFor', 'waitForFunction', 'getAttribute', 'inputValue', 'scrollIntoViewIfNeeded'];

export interface Step {
  target: Locator;
  isDeed: boolean;
  /** What went into a field. */
  typed?: string;
  /** Rejects with a time-out when the page does not let it happen. */
  attempt: () => Promise<unknown>;
}

/** The page as journeys know it, except that each step on it is handed to `take`, which may do more than try once. */
export function stubborn<Part extends object>(part: Part, take: (step: Step) => Promise<unknown>): Part {
  return new Proxy(part, {
    get(target, name) {
      const member: unknown = Reflect.get(target, name);
      if (typeof member !== 'function') return member;
      const call = (args: unknown[]) => (member as Call).apply(target, args);
      const isDeed = DEEDS.includes(String(name)) && 'waitFor' in target;
      if (isDeed || LOOKS.includes(String(name))) {
        const isTyping = name === 'fill' || name === 'pressSequentially';
        return (...args: unknown[]) =>
          take({
            target: target as Locator,
            isDeed,
            typed: isTyping ? String(args[0]) : undefined,
            attempt: async () => call(args.map(withoutTimeout)),
          });
      }
      return (...args: unknown[]) => {
        const result = call(args);
        // A journey that gets stuck meanwhile no longer waits for this; that must not end the whole sweep.
        if (result instanceof Promise) result.catch(() => {});
        return isPart(result) ? stubborn(result, take) : result;
      };
    },
  });
}

const isPart = (value: unknown): value is Locator =>
  typeof value === 'object' && value !== null && 'getByRole' in value && !('goto' in value);

function withoutTimeout(argument: unknown): unknown {
  if (Object.prototype.toString.call(argument) !== '[object Object]' || !('timeout' in Object(argument)))
    return argument;
  return { ...Object(argument), timeout: undefined };
}

export const isTimeout = (error: unknown): boolean => error instanceof errors.TimeoutError;

const WORDS =
  /try again|went wrong|could ?n[o’']t|can ?n[o’']t|not able|unable|connection|wasn[’']t|weren[’']t|(was|were) not|sorry(?! to hear)|not available|error|failed|no times/i;

const NOTICE = '[role=alert],[role=dialog],[role=alertdialog]';

/** What the screen says of a failure, if it does. */
export async function readMessage(page: Page): Promise<string | undefined> {
  const notices = await page.locator(NOTICE).filter({ visible: true }).allInnerTexts();
  const lines = (await page.locator('body').innerText()).split('\n');
  return [...notices, ...lines]
    .find((text) => WORDS.test(text))
    ?.replaceAll('\n', ' ')
    .slice(0, 160);
}

/**
 * Presses what a message offers, if it offers anything. Once nothing else has helped she `choosesAgain`: what belongs to
 * a choice, and didn't load, is asked for by choosing the same.
 */
export async function takesWayOn(page: Page, choosesAgain: boolean): Promise<string | undefined> {
  const again = page.getByRole('button', { name: /^(try again|retry|reload|refresh|join$|send it again|back to )/i });
  const overlay = page.locator('[role=dialog],[role=alertdialog],[role=alert],[aria-modal=true]');
  const dismissal = overlay.getByRole('button', { name: /^(ok|okay|close|got it|dismiss|continue|back)/i });
  // Offered once a login has failed, or a sign-up that failed has made the account.
  const webPage = page.locator('iframe[title]').last().contentFrame().locator('main');
  const login = webPage.getByRole('link', { name: /^Log in( again)?$/ });
  const choice = page.getByRole('radio', { checked: true });
  let taken: string | undefined;
  for (const ways of [again, dismissal, login, ...(choosesAgain ? [choice] : [])]) {
    const way = ways.filter({ visible: true }).last();
    if (!(await way.isVisible())) continue;
    const name = (await way.getAttribute('aria-label')) ?? (await way.innerText());
    try {
      await way.click({ timeout: 2000 });
    } catch {
      // It lies under a popup, which offers a way of its own.
      continue;
    }
    taken = name;
    if (ways !== dismissal) break;
    // A new login may stand below.
    await page.waitForTimeout(1000);
  }
  return taken;
}
