import { render } from '@testing-library/react-native';
import { createRef } from 'react';
import { AccessibilityInfo, View } from 'react-native';
import { accessibilityManager } from './accessibility-manager';

test('a screen reader goes on at what is new, once it is known that there is one', async () => {
  const view = createRef<View>();
  render(<View ref={view} />);
  const focus = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent').mockImplementation();
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibility').mockImplementation();
  jest.spyOn(AccessibilityInfo, 'isScreenReaderEnabled').mockResolvedValue(true);

  accessibilityManager.readLoadIfNeeded('Hello', view.current);
  expect(announce).not.toHaveBeenCalled();
  await accessibilityManager.refresh();
  accessibilityManager.readLoadIfNeeded('Hello', null);
  expect(announce).not.toHaveBeenCalled();
  accessibilityManager.readLoadIfNeeded('Hello', view.current);
  expect(focus).toHaveBeenCalledWith(view.current, 'focus');
  expect(announce).toHaveBeenCalledWith('Hello');
});
