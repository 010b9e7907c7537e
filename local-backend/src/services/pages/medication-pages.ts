/*
 * Shows one medication under two addresses, with its texts and the strengths in which the
 * treatment options hold it.
 */
import { Hono } from 'hono';
import { html } from 'hono/html';
import { treatmentOptions } from '../../treatments/treatment-options';
import { page } from './page';

/** The website's pages about the medications that members can choose. */
export const medicationPages = new Hono();

for (const path of ['/treatment/mens-health/:name/', '/learn/medication/:name']) {
  medicationPages.get(path, (context) => {
    const name = context.req.param('name');
    // One medication may be found several times, once for each strength. The name from the address
    // is compared as it is, so it has to be in lower case.
    const known = Object.values(treatmentOptions)
      .flatMap(({ medications }) => medications.map(({ medication_data }) => medication_data))
      .filter((medication) => medication.name.toLowerCase() === name);
    // The first match supplies the texts; the others add only their strengths, as in "50 mg, 100
    // mg".
    const [first] = known;
    if (!first) return context.notFound();
    const strengths = known.map(({ strength, unit }) => `${strength} ${unit}`).join(', ');
    return context.html(
      page(
        first.name,
        html`<h1>${first.name}</h1>
          <p>${first.description}.</p>
          <h2>How to take it</h2>
          <p>${first.instructions}</p>
          <p>Available in ${strengths}. Call 911 for chest pain, or for an allergic reaction.</p>`,
      ),
    );
  });
}
