import type { BrowserContext, Page } from 'playwright-core';
import { opensChat } from '../harness/chat';
import { readRouteParams } from '../harness/open-route';
import { Person } from '../harness/person';
import type { FaultyBackend } from './faulty-backend';
import { isTimeout, readMessage, type Step, stubborn, takesWayOn } from './stubborn-page';

/** How long one look at the screen takes. */
const LOOK = 4000;
const REMEMBERED = 20;
/** One press can need several routes, which fail one after the other. */
const MOST_WAYS = 9;
/** A text that wasn't sent is kept about every second. */
const KEPT_AFTER = 1500;
/** What the app reports of itself, in the background. */
const REPORTS = /^POST \/(analytics|logs|flags|live)\b|\/(ack|read|seen|device|event)s?$/;

export interface Habits {
  /** Milliseconds after which a screen that says nothing counts as endless. */
  patience: number;
  /** The app is closed right after so many deeds, and opened again. */
  killedAfter?: number;
  /** Knows of no faults, and so takes no way around them. */
  isPlain: boolean;
  /** The app starts before anything fails. Some road must show how it starts otherwise. */
  startsWell: boolean;
}

/** The road can't be gone on: what the member sees is in the picture. */
export class Stuck extends Error {}

/**
 * Somebody who meets faults and goes on. A step that doesn't work makes her look at the screen: where it says what
 * failed, the backend recovers, and she takes the way that is offered, or presses again what she pressed last.
 */
export class StubbornPerson extends Person {
  readonly faultFindings: string[] = [];
  /** What the app said of the faults. */
  readonly messages = new Set<string>();
  /** Which deeds made the app send something, or were a text for a chat: the first one is 1. */
  readonly telling = new Set<number>();
  private readonly deeds: Step[] = [];
  private deedsDone = 0;
  private sent = 0;
  private wasKilled = false;
  /** What only led back to where she came from: the next deed may lie behind it. */
  private wasSentBack = false;
  /** On a screen that a repeated way may have passed over. Whoever gets on after it needn't have been there. */
  private unseen: Step | undefined;
  private isMember = false;
  /** Where the app was opened: at a link, perhaps. */
  private path = '/';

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
    this.isMember = true;
    await this.backend.mend();
    await super.isLoggedInAs(personId);
    await super.opensApp();
    await this.isInApp();
    await this.backend.breakDown();
  }

  override async opensApp(path = '/'): Promise<void> {
    this.path = path;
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

  /** At the end of the road all has to be there. */
  async arrives(): Promise<void> {
    if (this.unseen) await this.finds(`never seen: ${describe(this.unseen)}`);
  }

  private async take(step: Step): Promise<unknown> {
    if (!step.isDeed) {
      // Such as a camera that has to be ready before the next deed: whoever repeats that waits again.
      if (!('first' in step.target)) this.deeds.push(step);
      return this.wasKilled ? this.resumes(step) : this.insist(step);
    }
    await this.notesSent();
    const result = await (this.wasKilled ? this.resumes(step) : this.insist(step));
    if (this.unseen === step) return result;
    this.unseen = undefined;
    this.deedsDone += 1;
    this.deeds.push(step);
    if (this.deeds.length > REMEMBERED && !this.habits.killedAfter) this.deeds.shift();
    if (step.typed && (await this.isInChat())) this.telling.add(this.deedsDone);
    if (this.deedsDone === this.habits.killedAfter) await this.losesApp(step);
    return result;
  }

  /** What was sent since the last deed is that deed's. */
  async notesSent(): Promise<void> {
    const met = Object.entries(await this.backend.countMet());
    const sent = met.filter(([route]) => !/^(GET|OPTIONS|HEAD) /.test(route) && !REPORTS.test(route));
    const count = sent.reduce((sum, [, times]) => sum + times, 0);
    if (count > this.sent && this.deedsDone) this.telling.add(this.deedsDone);
    this.sent = count;
  }

  private isInChat = () => this.plainPage.getByTestId('chatList').last().isVisible();

  /** Closes the app and opens it again, with all that the phone has kept, and goes back to the chat that was open. */
  private async losesApp({ target, typed }: Step): Promise<void> {
    const openChat = await findOpenChat(this.plainPage);
    if (typed) await this.plainPage.waitForTimeout(KEPT_AFTER);
    await this.plainPage.goto(this.address);
    this.wasKilled = true;
    const control = this.plainPage.getByRole('button').or(this.plainPage.getByRole('tab')).filter({ visible: true });
    try {
      await control.first().waitFor({ timeout: 30_000 });
    } catch {
      await this.finds('the app does not start again');
      throw new Stuck();
    }
    if (!openChat) return this.path === '/' ? undefined : super.opensApp(this.path);
    const [newest] = await this.backend.get('chats');
    const chatId = openChat.id ?? newest.id;
    await opensChat(new Person(this.plainPage, this.phone, this.backend, this.address, this.file), { chatId });
    // The field is there before its text has been read. One in a sheet shows when that is opened again.
    await this.plainPage.waitForTimeout(1000);
    if (!typed || !(await target.first().isVisible())) return;
    const kept = await target.inputValue().catch(() => undefined);
    if (kept !== typed) await this.finds(`what was typed is lost: ${typed}`);
  }

  /** A deed is done again where the app stands before it; what shows only once needn't be seen a second time. */
  private async resumes(step: Step): Promise<unknown> {
    for (let tries = 0; tries < 3; tries += 1) {
      try {
        return await step.attempt();
      } catch (error) {
        if (!isTimeout(error)) throw error;
        if (!step.isDeed && tries) return undefined;
        await this.repeat(step);
      }
    }
    await this.finds(`no way on after the app was closed: ${describe(step)}`);
    throw new Stuck();
  }

  private async insist(step: Step): Promise<unknown> {
    const start = Date.now();
    const found = this.faultFindings.length;
    for (let waysTaken = 0; ; ) {
      try {
        return await step.attempt();
      } catch (error) {
        if (!isTimeout(error)) throw error;
        const isPatient = Date.now() - start < this.habits.patience;
        const message = this.habits.isPlain ? undefined : await readMessage(this.plainPage);
        if (!message && this.wasSentBack) {
          this.wasSentBack = false;
          await this.repeat(step);
          continue;
        }
        if (!message && isPatient) continue;
        if (this.habits.isPlain) throw error;
        if (waysTaken > 1 && !this.isMember && !message && (await this.isAtOtherLogin())) throw new Stuck();
        // What has to be typed is missed later.
        if (!message && (!step.isDeed || (this.unseen && !step.typed)) && waysTaken > MOST_WAYS / 2) {
          this.unseen = step;
          this.faultFindings.length = found;
          return undefined;
        }
        if (waysTaken >= MOST_WAYS) {
          await this.finds(`no way on: ${describe(step)}${message ? `, though it says “${message}”` : ''}`);
          throw new Stuck();
        }
        if (message) this.messages.add(message);
        else if (!waysTaken) await this.finds(`nothing is said: ${describe(step)}`);
        await this.backend.lift();
        waysTaken += 1;
        const way = await takesWayOn(this.plainPage, waysTaken > 2);
        // A new login begins with an empty form.
        const logsIn = /^log in/i.test(way ?? '');
        if (!logsIn) await this.looksForTyped();
        this.wasSentBack = /^back/i.test(way ?? '');
        if (!way || waysTaken > 1 || this.wasSentBack || logsIn) await this.repeat(step);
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

  /** Somebody who logged in by the app's own screens may be led to the web's login, where this road knows no way. */
  private async isAtOtherLogin(): Promise<boolean> {
    if (!(await this.plainPage.locator('iframe[title]').last().isVisible())) return false;
    return !(await Promise.all(this.deeds.map(isThere))).includes(true);
  }

  /** From the latest deed whose place is on the screen again. */
  private async repeat(next: Step): Promise<void> {
    if (await isThere(next)) return;
    for (let index = this.deeds.length - 1; index >= 0; index -= 1) {
      if (!(await isThere(this.deeds[index]))) continue;
      // A form that was drawn anew is empty.
      while (this.deeds[index - 1]?.typed && (await isThere(this.deeds[index - 1]))) index -= 1;
      for (const deed of this.deeds.slice(index)) {
        if (await isThere(next)) return;
        await deed.attempt().catch(() => {});
        // Two screens may have the same button, and the next one must have its turn.
        if (deed.isDeed) await this.plainPage.waitForTimeout(1000);
      }
      return;
    }
  }
}

async function isThere(step: Step | undefined): Promise<boolean> {
  const { target } = step ?? {};
  if (!target || !('first' in target) || !(await target.first().isVisible())) return false;
  // A tab that isn't chosen lies beside the screen.
  const box = await target
    .first()
    .boundingBox({ timeout: 1000 })
    .catch(() => null);
  const { width = 0 } = target.page().viewportSize() ?? {};
  return !!box && box.x < width && box.x + box.width > 0;
}

/** Without an id it is a chat that was begun there. */
async function findOpenChat(page: Page): Promise<{ id?: string } | undefined> {
  const chat = page.getByTestId('chatList').last();
  if (!(await chat.isVisible())) return undefined;
  return { id: (await readRouteParams(chat)).chatId };
}

const describe = ({ target }: Step) =>
  `waits for ${target}`.replace(/^waits for locator\('?/, 'waits for ').slice(0, 160);
