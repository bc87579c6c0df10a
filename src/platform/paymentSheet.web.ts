/*
 * Shows a dialog of the page as the payment sheet and settles one promise when it closes. The
 * button pressed becomes the dialog's return value, which picks between a payment, a payment for
 * another order and a failure. The options are kept in `phone.paymentSheets`.
 */
import { type PaymentSheetAnswer, type PaymentSheetOptions } from './paymentSheet';
import { randomId } from './randomId';
import { phone } from './simulatedPhone';

const sheet = `
  <strong></strong>
  <p></p>
  <output></output>
  <form method="dialog">
    <button value="pay">Pay</button>
    <button value="pay another order">Pay another order</button>
    <button value="">Close</button>
  </form>
  <form method="dialog">
    <input aria-label="Reason" value="The bank refused the payment." />
    <button value="fail">Fail</button>
  </form>`;

/** In place of the gateway's sheet: whoever tries the app decides what becomes of the payment. */
export function openPaymentSheet(options: PaymentSheetOptions) {
  phone.paymentSheets.push(options);
  const dialog = document.createElement('dialog');
  dialog.setAttribute('aria-label', 'Payment');
  dialog.style.cssText = 'font: 16px/2 system-ui; color-scheme: light';
  dialog.innerHTML = sheet;
  // The options go in as text, not as markup, so a "<" in a name shows as it is.
  dialog.querySelector('strong')!.textContent = options.name;
  dialog.querySelector('p')!.textContent = options.description;
  // From minor units: an amount of 49950 in INR shows as "INR 499.50".
  dialog.querySelector('output')!.textContent = `${options.currency} ${(options.amount / 100).toFixed(2)}`;
  document.body.append(dialog);
  dialog.showModal();

  return new Promise<PaymentSheetAnswer>((resolve, reject) => {
    dialog.addEventListener('close', () => {
      dialog.remove();
      // Closed by the Escape key or by `phone.goBack`, the dialog has an empty return value, and
      // ends in the last branch like the Close button.
      const choice = dialog.returnValue;
      if (choice === 'pay') resolve(payment(options.order_id));
      else if (choice === 'pay another order') resolve(payment('order_of_another_payment'));
      else if (choice === 'fail') reject(failure(2, dialog.querySelector('input')!.value));
      else reject(failure(0, 'Payment cancelled'));
    });
  });
}

/** The signature follows from the other two, so that a backend can check it. */
function payment(orderRef: string): PaymentSheetAnswer {
  const gatewayRef = `pay_${randomId()}`;
  return { gatewayRef, orderRef, signature: `signature_of_${orderRef}_${gatewayRef}` };
}

/**
 * An error that also has the fields of a `PaymentSheetFailure`, as callers look at `code`: 0 for a
 * closed sheet.
 */
const failure = (code: number, description: string) => Object.assign(new Error(description), { code, description });
