import type { BrowserContext, Page } from 'playwright-core';
import { Person } from '../harness/person';
import type { FaultyBackend } from './faulty-backend';
import { isTimeout, readMessage, type Step, stubborn, takesWayOn } from './stubborn-page';

/** How long one look at the screen takes. */
const LOOK = 4000;
const REMEMBERED = 6;

export interface Habits {
  /** Milliseconds after which a screen that says nothing counts as endless. */
  patience: number;
  /** Closes the app after so many steps. */
  endsAfter?: number;
  /** Knows of no faults, and so takes no way around them. */
  isPlain: boolean;
  /** The app starts before anything fails. Some road must show how it starts otherwise. */
  startsWell: boolean;
}

/** The road can't be gone on: what the member sees is in the picture. */
export class Stuck extends Error {}
/** Not a fault: this walk was to end here. */
export class Killed extends Error {}

/**
 * Somebody who meets faults and goes on. A step that doesn't work makes her look at the screen: where it says what
 * failed, the backend recovers, and she takes the way that is offered, or presses again what she pressed last.
 */
export class StubbornPerson extends Person {
  readonly faultFindings: string[] = [];
  /** What the app said of the faults. */
  readonly messages = new Set<string>();
  steps = 0;
  private readonly deeds: Step[] = [];

  constructor(
    readonly plainPage: Page,
    phone: BrowserContext,
    override readonly backend: FaultyBackend,
    readonly address: string,
    /** Start of the findings' pictures. */
    private readonly file: string,
    private readonly habits: Habits,
  ) {
    plainPage.setDefaultTimeout(LOOK);
    plainPage.setDefaultNavigationTimeout(60_000);
    super(
      stubborn(plainPage, (step) => this.take(step)),
      phone,
      backend,
      address,
      file,
    );
  }

  /** The login itself goes well: what fails are the app's next starts. */
  override async isLoggedInAs(personId: string): Promise<void> {
    await this.backend.mend();
    await super.isLoggedInAs(personId);
    await super.opensApp();
    await this.isInApp();
    await this.backend.breakDown();
  }

  override async opensApp(path = '/'): Promise<void> {
    if (path !== '/' || !this.habits.startsWell) return super.opensApp(path);
    await this.backend.mend();
    await super.opensApp();
    await this.isInApp();
    await this.backend.breakDown();
  }

  private async isInApp(): Promise<void> {
    const control = this.plainPage.getByRole('button').filter({ visible: true });
    await control.first().waitFor({ timeout: 60_000 });
    // The first screen goes on asking when it is there.
    await this.plainPage.waitForTimeout(2000);
  }

  /** Journeys' own pictures are for the eye. Here only findings have some. */
  override async picture(): Promise<void> {
    // Journeys count on its waiting for the screen to be at rest.
    await this.plainPage.waitForTimeout(500);
  }
  override async pictureOf(): Promise<void> {}

  async finds(finding: string, page = this.plainPage): Promise<void> {
    const path = `${this.file}-${this.faultFindings.length + 1}.png`;
    await page.screenshot({ path, timeout: 10_000 }).catch(() => {});
    this.faultFindings.push(`${finding}\n      ${path}`);
  }

  private async take(step: Step): Promise<unknown> {
    const { endsAfter = Infinity } = this.habits;
    if (this.steps >= endsAfter) throw new Killed();
    this.steps += 1;
    const result = await this.insist(step);
    if (step.isDeed) {
      this.deeds.push(step);
      if (this.deeds.length > REMEMBERED) this.deeds.shift();
    }
    return result;
  }

  private async insist(step: Step): Promise<unknown> {
    const start = Date.now();
    for (let waysTaken = 0; ; ) {
      try {
        return await step.attempt();
      } catch (error) {
        if (!isTimeout(error)) throw error;
        const isPatient = Date.now() - start < this.habits.patience;
        const message = this.habits.isPlain ? undefined : await readMessage(this.plainPage);
        if (!message && isPatient) continue;
        if (this.habits.isPlain) throw error;
        if (waysTaken > 4) {
          await this.finds(`no way on: ${describe(step)}${message ? `, though it says “${message}”` : ''}`);
          throw new Stuck();
        }
        if (message) this.messages.add(message);
        else if (!waysTaken) await this.finds(`nothing is said: ${describe(step)}`);
        await this.backend.lift();
        waysTaken += 1;
        const way = await takesWayOn(this.plainPage);
        await this.looksForTyped();
        if (!way || waysTaken > 1) await this.repeat(step);
      }
    }
  }

  /** A field that is still there must hold what went into it, unless that was sent and stands on the screen. */
  private async looksForTyped(): Promise<void> {
    const screen = await this.plainPage.locator('body').innerText();
    for (const deed of this.deeds) {
      if (!deed.typed || screen.includes(deed.typed) || !(await isThere(deed))) continue;
      const kept = await deed.target
        .first()
        .inputValue({ timeout: 1000 })
        .catch(() => deed.typed);
      if (!kept) await this.finds(`what was typed is lost: ${deed.typed}`);
    }
  }

  /** From the latest deed whose place is on the screen again. */
  private async repeat(next: Step): Promise<void> {
    if (await isThere(next)) return;
    for (let index = this.deeds.length - 1; index >= 0; index -= 1) {
      if (!(await isThere(this.deeds[index]))) continue;
      for (const deed of this.deeds.slice(index)) {
        if (await isThere(next)) return;
        await deed.attempt().catch(() => {});
      }
      return;
    }
  }
}

async function isThere(step: Step | undefined): Promise<boolean> {
  const { target } = step ?? {};
  return !!target && 'isVisible' in target && (await target.first().isVisible());
}

const describe = ({ target }: Step) =>
  `waits for ${target}`.replace(/^waits for locator\('?/, 'waits for ').slice(0, 160);
