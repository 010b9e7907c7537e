import { mkdir } from 'node:fs/promises';
import { join } from 'node:path';
import type { BrowserContext, Page } from 'playwright-core';
import type { BackendControl } from './backend-control';

const PATIENCE = 15_000;

/** What a member does and sees. Every screen that a journey passes is worth a `picture`. */
export class Person {
  private pictures = 0;

  constructor(
    readonly page: Page,
    readonly phone: BrowserContext,
    readonly backend: BackendControl,
    private readonly app: string,
    private readonly folder: string,
  ) {}

  /** Opens the app, or closes and opens it again: what the phone keeps is kept. */
  async opensApp(path = '/'): Promise<void> {
    await this.page.goto(`${this.app}${path}`);
  }

  async sees(text: string | RegExp): Promise<void> {
    await this.page.getByText(text).filter({ visible: true }).first().waitFor({ timeout: PATIENCE });
  }

  async nolongerSees(text: string | RegExp): Promise<void> {
    await this.page.getByText(text).filter({ visible: true }).first().waitFor({ state: 'hidden', timeout: PATIENCE });
  }

  /** By the name that a screen reader would say, else by the text. */
  async presses(name: string | RegExp): Promise<void> {
    const control = this.page
      .getByRole('button', { name })
      .or(this.page.getByRole('link', { name }))
      .or(this.page.getByRole('tab', { name }))
      .or(this.page.getByRole('checkbox', { name }))
      .or(this.page.getByRole('radio', { name }))
      .or(this.page.getByText(name))
      .filter({ visible: true });
    await control.first().click({ timeout: PATIENCE });
  }

  async types(label: string | RegExp, text: string): Promise<void> {
    const field = this.page.getByLabel(label).or(this.page.getByPlaceholder(label)).filter({ visible: true });
    await field.first().fill(text, { timeout: PATIENCE });
  }

  async picture(name: string): Promise<void> {
    this.pictures += 1;
    await mkdir(this.folder, { recursive: true });
    const file = `${String(this.pictures).padStart(2, '0')}-${name}.png`;
    await this.page.screenshot({ path: join(this.folder, file) });
  }
}
