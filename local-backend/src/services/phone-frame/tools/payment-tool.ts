import { html } from 'hono/html';
import { testCards } from '../../../payments/cards';
import { vouchers } from '../../../payments/codes';
import { personSelect } from './person-select';

/** Numbers and codes to try at the checkout, and what became of them. */
export function paymentTool() {
  return html`<details name="tool">
      <summary>Pay with test cards</summary>
      <form id="payment">
        <p>${testCards.map(({ number, about }) => html`<code>${number}</code> ${about}<br />`)}</p>
        <p>Any later date, code and ZIP code will do. Coupons: ${Object.entries(vouchers).map(
          ([code, { discountPercent }]) => (discountPercent ? html`<code>${code}</code> ` : ''),
        )}</p>
        <label>Person
          ${personSelect('person')}
        </label>
        <div class="buttons">
          <button value="ledger">Show payments</button>
          <button value="ask">Charge for visits</button>
        </div>
        <output></output>
      </form>
    </details>
    <script>
      tool('payment', async ({ person }, choice) => {
        if (choice === 'ask') {
          await control('PUT', 'payments/' + person.value, { paysForVisits: true });
          return 'The app now asks for a payment before a clinician comes.';
        }
        const entries = await control('GET', 'payments/' + person.value + '/ledger');
        const toText = ({ outcome, amount, what, card, refusal }) =>
          '$' + (amount / 100).toFixed(2) + ' ' + outcome + ': ' + what + (card ? ', ' + card : '') + (refusal ? '. ' + refusal : '');
        return entries.map(toText).join('\\n') || 'No payments yet.';
      });
    </script>`;
}
