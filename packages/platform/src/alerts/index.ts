import type { AlertButton, Alerts } from './types';

/** A browser's own boxes can't name their buttons, so this draws one. */
export const alerts: Alerts = {
  alert(title, message = '', buttons = [{ text: 'OK' }], { cancelable = false, onDismiss } = {}) {
    const dialog = element('dialog', { className: 'system-alert', role: 'alertdialog', ariaLabel: title });
    const close = (button: AlertButton) => {
      dialog.remove();
      button.onPress?.();
    };
    dialog.append(
      element('style', { textContent: STYLE }),
      element('h2', { textContent: title }),
      element('p', { textContent: message }),
      element('footer', { className: buttons.length > 2 ? 'stacked' : '' }),
    );
    dialog.lastElementChild?.append(
      ...buttons.map((button) =>
        element('button', { textContent: button.text, className: button.style, onclick: () => close(button) }),
      ),
    );
    dialog.setAttribute('closedby', cancelable ? 'any' : 'none');
    dialog.addEventListener('close', () => {
      // Some browsers let the Escape key close a box that has to be answered.
      if (!cancelable) return dialog.showModal();
      dialog.remove();
      onDismiss?.();
    });
    document.body.append(dialog);
    dialog.showModal();
  },
};

function element<Name extends keyof HTMLElementTagNameMap>(
  name: Name,
  properties: Partial<HTMLElementTagNameMap[Name]>,
): HTMLElementTagNameMap[Name] {
  return Object.assign(document.createElement(name), properties);
}

const STYLE = `
.system-alert { width: min(300px, 80vw); padding: 0; border: 0; border-radius: 14px; text-align: center;
  font: 15px/1.4 system-ui, sans-serif; color: #16202c; background: #fff; box-shadow: 0 12px 40px #0003 }
.system-alert::backdrop { background: #0006 }
.system-alert h2 { margin: 20px 20px 0; font-size: 17px; font-weight: 600 }
.system-alert p { margin: 6px 20px 20px; white-space: pre-line }
.system-alert footer { display: flex; border-top: 1px solid #d9dee4 }
.system-alert footer.stacked { flex-direction: column }
.system-alert button { flex: 1; min-height: 46px; border: 0; background: none; font: inherit; color: #0a5fd6; cursor: pointer }
.system-alert button + button { border-inline-start: 1px solid #d9dee4 }
.system-alert .stacked button + button { border-inline-start: 0; border-top: 1px solid #d9dee4 }
.system-alert button.cancel { font-weight: 600 }
.system-alert button.destructive { color: #c22f2f }
.system-alert button:focus-visible { outline: 2px solid #0a5fd6; outline-offset: -4px }`;
