/*
 * Shows a drawn map and a list of the same sites, with buttons that send a message to the app.
 * Both come from one array, so that a pin and its entry share a number. The script at the end uses
 * tellApp, which the surrounding page defines in its head.
 */
import { Hono } from 'hono';
import { html } from 'hono/html';
import { page } from './page';

/** The map of places that test for COVID-19. All of them are made up. */
export const testSitePages = new Hono();

/**
 * x and y are units of the map's viewBox, 350 wide and 180 high, counted from the top left. The
 * order gives the numbers.
 */
const SITES = [
  { name: 'Riverside Pharmacy', about: '0.4 miles · No appointment needed', phone: '+16145550141', x: 140, y: 70 },
  { name: 'Elm Street Clinic', about: '1.1 miles · Open until 8 pm', phone: '+16145550162', x: 250, y: 110 },
  { name: 'County Health Lab', about: '2.3 miles · Needs a referral', phone: '+16145550183', x: 60, y: 130 },
];

// The first site gets its circle at 140, 70 and the number 1 at 140, 75, as 5 units lower centres
// the digit; the list shows it as "1." too. A button carries its whole message in data-post. html
// escapes the quotes of the JSON there, and dataset gives them back, so the app receives a string
// that it has to parse, or a tel: address.
testSitePages.get('/', (context) =>
  context.html(
    page(
      'COVID-19 test sites',
      html`<style>
          svg { display: block; margin: 16px 0 8px; border-radius: 8px; }
          ol { margin: 0 0 24px; padding: 0; list-style: none; }
          li { display: grid; grid-template-columns: 1fr 72px; align-items: center; gap: 12px; padding: 12px 0; border-bottom: 1px solid #dfe3e6; }
        </style>
        <h1>Test sites near you</h1>
        <svg viewBox="0 0 350 180" role="img" aria-label="A map with the ${SITES.length} sites of the list below">
          <rect width="350" height="180" fill="#EEF3EE" />
          <path d="M290 0c-30 60 40 110 10 180h30c30-70-40-120-10-180z" fill="#C4DFE7" />
          <path d="M0 45h350M0 145h350M100 0v180M210 0v180M0 100l210-10" stroke="#fff" stroke-width="8" fill="none" />
          ${SITES.map(
            ({ x, y }, index) => html`<circle cx="${x}" cy="${y}" r="15" fill="var(--button)" />
              <text x="${x}" y="${y + 5}" fill="#fff" font-weight="600" text-anchor="middle">${index + 1}</text>`,
          )}
        </svg>
        <ol>
          ${SITES.map(
            ({ name, about, phone }, index) => html`<li>
              <div><strong>${index + 1}. ${name}</strong><small>${about}</small></div>
              <button class="quiet" aria-label="Call ${name}" data-post="tel:${phone}">Call</button>
            </li>`,
          )}
        </ol>
        <button data-post="${JSON.stringify({ action: 'corona_assessment_referral' })}">Get a referral for a test</button>
        <script>
          // On a phone the page has no parent, and the app listens on the page's own window.
          for (const button of document.querySelectorAll('[data-post]')) {
            button.onclick = () => tellApp(button.dataset.post);
          }
        </script>`,
      { showsBrand: false },
    ),
  ),
);
