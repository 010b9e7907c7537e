/** Prices, payments, and medication by mail. */
export const payments = {
  'Talk to a clinician at any time': 'Hable con un profesional cuando quiera',
  'Help with your care plan': 'Ayuda con su plan de atención',
  'Ask more questions for three days': 'Haga más preguntas durante tres días',
  'The membership': 'La membresía',
  'Membership for a year': 'Membresía por un año',
  'Try it for a month': 'Pruébela un mes',
  'One visit': 'Una consulta',
  'Urgent care visit': 'Consulta de atención urgente',
  'a month': 'al mes',
  'a year': 'al año',
  'paid once': 'en un solo pago',
  '{{amount}} a month': '{{amount}} al mes',
  '{{amount}} a year': '{{amount}} al año',
  '{{amount}} paid once': '{{amount}} en un solo pago',
  'This is not insurance.': 'No es un seguro.',
  'Renews every month until you cancel. This is not insurance.':
    'Se renueva cada mes hasta que la cancele. No es un seguro.',
  'Renews every year until you cancel. This is not insurance.':
    'Se renueva cada año hasta que la cancele. No es un seguro.',
  'You can pay with a health savings card.': 'Puede pagar con una tarjeta de ahorros para la salud.',
  'Unlimited visits': 'Consultas sin límite',
  'Unlimited visits with a clinician': 'Consultas sin límite con un profesional',
  'Day and night': 'De día y de noche',
  'Cancel at any time': 'Cancele cuando quiera',
  'Learn more': 'Más información',
  'The membership renews every month for **{{currency}}{{price}}** until you cancel it.':
    'La membresía se renueva cada mes por **{{currency}}{{price}}** hasta que la cancele.',
  'It is not health insurance. Medication and lab tests are not included.':
    'No es un seguro de salud. No incluye medicamentos ni análisis de laboratorio.',
  'Choose a plan': 'Elija un plan',
  Terms: 'Condiciones',
  'The membership renews until you cancel it.': 'La membresía se renueva hasta que la cancele.',
  '{{plan}}, {{currency}}{{price_per_interval}} a {{interval}}':
    '{{plan}}, {{currency}}{{price_per_interval}} por {{interval}}',
  'a {{interval}}': 'por {{interval}}',
  'About $25': 'Unos $25',
  'You paid {{price}} with {{card}}.': 'Pagó {{price}} con {{card}}.',
  'We hold {{price}} on {{card}} until your visit is over.':
    'Retenemos {{price}} en {{card}} hasta que termine su consulta.',
  'One visit, $35': 'Una consulta, $35',
  'There is nothing more to pay for your visit.': 'No tiene que pagar nada más por su consulta.',
  'More questions cost nothing for three days after your visit.':
    'Durante los tres días siguientes a su consulta, más preguntas no cuestan nada.',
  'Another visit costs {{price}}.': 'Otra consulta cuesta {{price}}.',
  'Without insurance, a visit costs {{price}}.': 'Sin seguro, una consulta cuesta {{price}}.',
  'You’ll pay {{price}} for your visit.': 'Pagará {{price}} por su consulta.',
  'We hold $35 on your card until your visit is over. Then we charge what your insurance leaves of it, and release the rest. A coupon lowers both.':
    'Retenemos $35 en su tarjeta hasta que termine la consulta. Después cobramos lo que su seguro no pague y liberamos el resto. Un cupón reduce ambos importes.',

  'The code {{code}} is not valid.': 'El código {{code}} no es válido.',
  'The code {{code}} has expired.': 'El código {{code}} está vencido.',
  'Add a card': 'Agregue una tarjeta',
  'Card number': 'Número de la tarjeta',
  'Expires (MM/YY)': 'Vence (MM/AA)',
  'Security code': 'Código de seguridad',
  'Save card': 'Guardar la tarjeta',
  'There is no card to pay with.': 'No hay una tarjeta con la que pagar.',
  'The card was declined.': 'La tarjeta fue rechazada.',
  'Your card was declined.': 'Su tarjeta fue rechazada.',
  'Your card has insufficient funds.': 'Su tarjeta no tiene fondos suficientes.',
  'Your card has expired.': 'Su tarjeta está vencida.',
  'Your card number is not valid.': 'El número de la tarjeta no es válido.',
  'Your card’s expiration date is not valid.': 'La fecha de vencimiento de la tarjeta no es válida.',
  'This card token is unknown or was used before.': 'No pudimos usar esta tarjeta. Escriba los datos de nuevo.',

  'Your card was refused for the next order of your treatment. It waits until you choose another card.':
    'Su tarjeta fue rechazada para el próximo pedido de su tratamiento. El pedido espera hasta que elija otra tarjeta.',
  'Erectile dysfunction': 'Disfunción eréctil',
  'Birth control': 'Anticoncepción',
  'Lasts for about 4 hours': 'Dura unas 4 horas',
  'Lasts for up to 36 hours': 'Dura hasta 36 horas',
  'Works all day, every day': 'Funciona todo el día, todos los días',
  'A pill without estrogen': 'Una píldora sin estrógeno',
  'For anxiety and depression': 'Para la ansiedad y la depresión',
  'Take one tablet by mouth an hour before it is needed, at most one a day.':
    'Tome una tableta por la boca una hora antes de necesitarla, como máximo una al día.',
  'Take one tablet by mouth half an hour before it is needed, at most one a day.':
    'Tome una tableta por la boca media hora antes de necesitarla, como máximo una al día.',
  'Take one tablet by mouth every day at the same time.':
    'Tome una tableta por la boca todos los días a la misma hora.',
  'Take one tablet by mouth every morning.': 'Tome una tableta por la boca cada mañana.',
  'Three months at once': 'Tres meses de una vez',
};
