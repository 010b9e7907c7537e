import type { Locator, Page } from 'playwright-core';

/** A screen that needs more steps than this to a control can't be used with the keyboard. */
const MOST_STEPS = 120;

const KEYS = { before: 'Shift+Tab', after: 'Tab', focused: 'Tab', 'in the group': 'ArrowDown' };

/** Only Tab, Enter, Space, arrows and letters. Whatever these can't reach or press fails the journey. */
export class Keyboard {
  constructor(private readonly page: Page) {}

  async presses(target: Locator): Promise<void> {
    const { takesSpace, isWheel } = await this.reaches(target);
    if (isWheel) return this.turnsWheelTo(await target.innerText());
    await this.page.keyboard.press(takesSpace ? 'Space' : 'Enter');
  }

  /** Down to its end, and up again from there. */
  private async turnsWheelTo(wanted: string): Promise<void> {
    const stand = () => this.page.evaluate(() => document.activeElement?.getAttribute('aria-valuetext'));
    for (const key of ['ArrowDown', 'ArrowUp']) {
      for (let former: unknown, present = await stand(); present !== former; present = await stand()) {
        if (present === wanted) return;
        former = present;
        await this.page.keyboard.press(key);
      }
    }
    throw new Error(`The arrow keys don't turn the wheel to ${wanted}`);
  }

  async types(target: Locator, text: string): Promise<void> {
    const { isDate } = await this.reaches(target);
    if (isDate) {
      const [year, month, day] = text.split('-');
      await this.page.keyboard.type(`${month}${day}${year}`);
      return;
    }
    await this.page.keyboard.press('ControlOrMeta+A');
    await this.page.keyboard.type(text);
  }

  /** Steps from control to control, as somebody does who looks for this one, and who must see where they are. */
  private async reaches(target: Locator) {
    for (let step = 0; step < MOST_STEPS; step += 1) {
      const place = await target.evaluate(findControl);
      if (place.is === 'focused' && place.isSeen) return place;
      // A browser shows no focus that came with a finger, but does as soon as a key moves it.
      if (place.is === 'focused' && step > 0) throw new Error(`The focus does not show on ${place.control}`);
      if (place.is === 'no control') throw new Error(`No key presses ${place.control}`);
      await this.page.keyboard.press(KEYS[place.is]);
    }
    throw new Error(`Tab does not reach ${target}; the focus is on ${await this.page.evaluate(describeFocus)}`);
  }
}

/** Runs in the page: where the control that the element belongs to lies, seen from the focus. */
function findControl(element: Element) {
  const controls = 'a[href], button, input, select, textarea, summary, [tabindex]:not([tabindex="-1"])';
  const control =
    element.closest('label')?.control ?? element.closest(controls) ?? element.querySelector(controls) ?? undefined;
  const focused = document.activeElement;
  const isOption = control instanceof HTMLInputElement && control.type === 'radio';
  const isField = control?.matches('textarea, input:not([type=checkbox], [type=radio])');
  const style = control && getComputedStyle(control);
  const isBefore =
    control && focused && Boolean(focused.compareDocumentPosition(control) & Node.DOCUMENT_POSITION_PRECEDING);
  const isNeighbour = isOption && focused instanceof HTMLInputElement && focused.name === control.name;
  return {
    is: !control
      ? ('no control' as const)
      : control === focused
        ? ('focused' as const)
        : isNeighbour
          ? ('in the group' as const)
          : isBefore
            ? ('before' as const)
            : ('after' as const),
    control: (control ?? element).outerHTML.replace(/ (class|style)="[^"]*"/g, '').slice(0, 200),
    /** In a field the caret shows it. */
    isSeen: isField || (style?.outlineStyle !== 'none' && style?.outlineWidth !== '0px'),
    takesSpace:
      control?.matches('[type=checkbox], [type=radio], [role=checkbox], [role=radio], [role=switch]') ?? false,
    isWheel: control?.matches('[role=slider]') ?? false,
    isDate: control?.matches('[type=date]') ?? false,
  };
}

function describeFocus(): string {
  const focused = document.activeElement?.outerHTML.replace(/ (class|style)="[^"]*"/g, '').slice(0, 200) ?? 'nothing';
  return document.hasFocus() ? focused : `${focused}, in a page that has no focus itself`;
}
