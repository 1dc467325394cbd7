import { fireEvent, render, screen } from '@testing-library/react-native';
import { SearchInput } from './SearchInput';

test('the search field clears and cancels, and shows Cancel only where it may', () => {
  const heard: string[] = [];
  const handlers = { onClear: () => heard.push('clear'), onCancel: () => heard.push('cancel') };
  const { rerender } = render(<SearchInput testID="s" {...handlers} />);
  expect(screen.queryByTestId('s-cancel')).toBeNull();
  fireEvent(screen.getByTestId('s'), 'focus');
  fireEvent.press(screen.getByTestId('s-cancel'));
  fireEvent.press(screen.getByTestId('s-clear'));
  expect(heard).toEqual(['cancel', 'clear']);
  rerender(<SearchInput testID="s" fixedCancel hideCancel />);
  expect(screen.queryByTestId('s-cancel')).toBeNull();
  rerender(<SearchInput testID="s" fixedCancel cancelIsDismiss />);
  expect(screen.queryByTestId('s-cancel')).toBeNull();
  expect(screen.getByRole('button', { name: 'Cancel search' })).toBeTruthy();
});
