import { Hono } from 'hono';
import { html } from 'hono/html';
import { page } from './page';

/** The help centre's questions and answers, and its contact form. */
export const helpPages = new Hono();

const ANSWERS = {
  'Are my results a diagnosis?':
    'No. They show what people with answers like yours turned out to have. Only a clinician can make a diagnosis.',
  'How soon does a clinician answer?': 'Most often within minutes. You get a notification when they write.',
  'Can I use the app for my child?': 'Yes. Add your child to your profile, and choose them before you start a chat.',
  'Who sees my answers?': 'You, and the clinicians whom you ask for care.',
  'What do I do in an emergency?': 'Call 911 or go to the nearest emergency room.',
};

helpPages.get('/faq', (context) => {
  const answers = Object.entries(ANSWERS).map(([question, answer]) => html`<h2>${question}</h2><p>${answer}</p>`);
  return context.html(helpPage('Help center', html`<h1>Help center</h1><p>Questions and answers</p>${answers}`));
});

helpPages.get('/not-a-diagnosis', (context) => context.redirect('faq'));

helpPages.get('/find-care-near-you', (context) =>
  context.html(
    helpPage(
      'Find care near you',
      html`<h1>Find care near you</h1>
        <p>Look for “urgent care” on your phone’s map. Call first, and ask whether they take X-rays.</p>
        <p>If it gets worse, or if you can’t get there, call 911.</p>`,
    ),
  ),
);

helpPages.get('/delete-account', (context) =>
  context.html(
    helpPage(
      'Delete your account',
      html`<h1>Delete your account</h1>
        <p>Write to us, and we delete your account once we have made sure that it is you who asks.</p>
        <p>The law requires clinicians to keep the records of your visits, so those stay with them.</p>
        <p><a href="contact${new URL(context.req.url).search}">Contact support</a></p>`,
    ),
  ),
);

helpPages.get('/ssn', (context) =>
  context.html(
    helpPage(
      'Without a Social Security Number',
      html`<h1>No Social Security Number?</h1>
        <p>Write to us, and we find another way to make sure that it is you.</p>
        <p><a href="contact${new URL(context.req.url).search}">Contact support</a></p>`,
    ),
  ),
);

helpPages.get('/contact', (context) => {
  const { firstName = '', lastName = '', email = '' } = context.req.query();
  return context.html(
    helpPage(
      'Contact support',
      html`<h1>Contact support</h1>
        <p>We answer by email. In an emergency, call 911.</p>
        <form method="post" action="contact">
          <div><label for="name">Name</label><input id="name" name="name" value="${`${firstName} ${lastName}`.trim()}" /></div>
          <div><label for="email">Email</label><input id="email" name="email" type="email" value="${email}" required /></div>
          <div><label for="message">How can we help?</label><input id="message" name="message" required /></div>
          <button>Send</button>
        </form>`,
    ),
  );
});

helpPages.post('/contact', async (context) => {
  const { email, message } = await context.req.parseBody();
  if (!email || !message) return context.redirect('contact', 303);
  return context.html(helpPage('Contact support', html`<h1>Thank you</h1><p>We will answer you at ${email}.</p>`));
});

function helpPage(title: string, content: Parameters<typeof page>[1]) {
  return page(title, content, { showsBrand: false });
}
