/** The brands' given colours that fall short of WCAG AA as small text. A colour of our own choice never belongs here. */
export const exceptedColors: [text: string, ground: string][] = [
  // The main edition's blue: its pill buttons, its links and the ground of its chat.
  ['#ffffff', '#2b8fff'],
  ['#2b8fff', '#ffffff'],
  // Its chat bubble and its alert colour.
  ['#ffffff', '#2380e9'],
  ['#f62626', '#ffffff'],
  // The hospital network's links.
  ['#e55100', '#ffffff'],
];
