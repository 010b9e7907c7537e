import { html } from 'hono/html';

/** Hands out the licence that the scan of an identity document can read. */
export function specimenTool() {
  return html`<details name="tool">
    <summary>Get a specimen license</summary>
    <form>
      <p>Hold it in front of the camera, or save both sides and choose them as pictures.</p>
      <a href="/assets/specimen-licence/front.svg" download="specimen-front.svg">Save the front</a>
      <a href="/assets/specimen-licence/back.svg" download="specimen-back.svg">Save the back, with the barcode</a>
    </form>
  </details>`;
}
