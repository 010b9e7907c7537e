import { UIManager } from 'react-native';
import { measureTogether } from './measure-together';

/** As a browser tells of an element that is 40 by 20 and lies 5 and 10 inside its parent. */
const createElement = (parent: object | null, more: object = {}) => ({
  isConnected: true,
  parentElement: parent,
  offsetParent: parent,
  ...{ offsetLeft: 5, offsetTop: 10, offsetWidth: 40, offsetHeight: 20 },
  ...{ clientLeft: 0, clientTop: 0, scrollLeft: 0, scrollTop: 0 },
  ...more,
});

const page = createElement(null, { offsetLeft: 0, offsetTop: 0 });
const list = createElement(page, { clientTop: 1, scrollTop: 300 });
const row = createElement(list, { offsetTop: 310 });

beforeEach(() => {
  jest.useFakeTimers();
  Object.assign(window, { scrollX: 0, scrollY: 7, reportError: jest.fn() });
  measureTogether();
});

afterEach(() => jest.useRealTimers());

function measure(element: object, tell: (...place: number[]) => void) {
  const { measure } = UIManager as unknown as {
    measure: (element: object, tell: (...place: number[]) => void) => void;
  };
  measure(element, tell);
}

test('tells where an element lies in its parent and on the page, also when another’s owner fails', () => {
  const [ofRow, ofList, ofGone] = [jest.fn(), jest.fn(), jest.fn()];
  measure(row, () => {
    throw new Error('not drawn');
  });
  measure(row, ofRow);
  measure(list, ofList);
  measure({ ...row, isConnected: false }, ofGone);
  expect(ofRow).not.toHaveBeenCalled();
  jest.runAllTimers();
  expect(ofRow).toHaveBeenCalledWith(5, 11, 40, 20, 10, 14);
  expect(ofList).toHaveBeenCalledWith(5, 10, 40, 20, 5, 3);
  expect(ofGone).not.toHaveBeenCalled();
  expect(reportError).toHaveBeenCalledTimes(1);
});
