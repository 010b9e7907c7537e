import type { Person } from './person';

/** Ticks both agreements that changed terms ask for again, and accepts them. */
export async function signsAgreements(person: Person): Promise<void> {
  const { page } = person;
  for (const agreement of ['informedConsent', 'noticeOfPrivacyPractices']) {
    await page.getByTestId(`${agreement}-check-box-group`).click();
  }
  await person.picture('agreements');
  await page.getByTestId('consent_question').click();
  await page.getByTestId('consent_question').waitFor({ state: 'detached' });
}
