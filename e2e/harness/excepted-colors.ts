/** The brands' given colours that fall short of WCAG AA as small text. Where we choose the colour, mend it instead. */
export const exceptedColors: [text: string, ground: string][] = [
  // The main edition's blue: its pill buttons, its links and the ground of its chat.
  ['#ffffff', '#2b8fff'],
  ['#2b8fff', '#ffffff'],
  // Its chat bubble and its alert colour.
  ['#ffffff', '#2380e9'],
  ['#f62626', '#ffffff'],
  // Wendril's links, and its outlined buttons on a card: that blue reaches AA on little but pure white.
  ['#e55100', '#ffffff'],
  ['#0078c9', '#eef5f8'],
  ['#0078c9', '#edf6fb'],
  ['#0078c9', '#f2f5f6'],
];
