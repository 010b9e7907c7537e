import { html } from 'hono/html';
import { personSelect } from './person-select';

/** Hands out the licence that the scan of an identity document can read. */
export function specimenTool() {
  return html`<details name="tool">
      <summary>Get a specimen license</summary>
      <form id="specimen">
        <p>Hold it in front of the camera, or save both sides and choose them as pictures.</p>
        <label>Whose ${personSelect('of')}</label>
        <a data-side="front" download="specimen-front.svg">Save the front</a>
        <a data-side="back" download="specimen-back.svg">Save the back, with the barcode</a>
      </form>
    </details>
    <script>
      {
        const form = document.getElementById('specimen');
        const address = () => {
          for (const link of form.querySelectorAll('a'))
            link.href = '/assets/specimen-licence/' + link.dataset.side + '.svg?of=' + form.elements.of.value;
        };
        form.addEventListener('change', address);
        form.closest('details').addEventListener('toggle', () => listPeople(form.elements.of).then(address));
      }
    </script>`;
}
