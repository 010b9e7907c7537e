import { parseSvg } from './parse-svg';
import { toElementProps } from './to-element-props';

test('a drawing program’s document: entities, styles and its own notes', () => {
  const document = parseSvg(`<?xml version="1.0"?>
    <svg xmlns:tool="&ns_tool;" width="24px" height="48px">
      <path class="a" tool:layer="1" fill="red" style="fill: url(#shade); stroke-width:2" d="M0 0"/> <text>Hi</text>
    </svg>`);
  expect(document.props.viewBox).toBe('0 0 24 48');
  expect(document.children).toMatchObject([{ name: 'path' }, { name: 'text', children: ['Hi'] }]);
  const [path] = document.children;
  expect(typeof path === 'object' && toElementProps(path.props, 'x-')).toEqual({
    fill: 'url(#x-shade)',
    strokeWidth: 2,
    d: 'M0 0',
  });
});

test.each(['<html></html>', 'Not found', ''])('%p is no drawing', (text) => {
  expect(() => parseSvg(text)).toThrow();
});
