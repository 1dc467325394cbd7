import { fireEvent, render, screen } from '@testing-library/react-native';
import { BackArrowIcon } from '../BackArrowIcon';
import { Button } from './Button';
import { PrimaryButton } from './PressableButton';
import { QuorlensButton } from './QuorlensButton';
import type { QuorlensButtonProps } from './QuorlensButton';

test('the house button takes its colours from its style and state', () => {
  const cases: [Partial<QuorlensButtonProps>, box: object, title: object][] = [
    [{ buttonStyle: 'primary' }, { backgroundColor: '#00253E', height: 48 }, { color: '#FFFFFF' }],
    [
      { buttonStyle: 'primary', disabled: true },
      { backgroundColor: '#748794', opacity: 1 },
      { color: '#FFFFFF' },
    ],
    [
      { buttonStyle: 'secondary', disabled: true },
      { backgroundColor: 'transparent', borderColor: '#99A8B2' },
      { color: '#99A8B2' },
    ],
    [{ disabled: true }, { backgroundColor: '#748794' }, { color: '#00253E' }],
    [{ buttonStyle: 'plain', disabled: true }, { opacity: 0.5 }, { color: '#333333' }],
    [{ buttonStyle: 'borderlessBlue' }, { borderWidth: 0 }, { color: '#00253E' }],
    [
      { small: true, style: { color: 'red' } },
      { height: 40, borderRadius: 2, borderColor: '#00253E' },
      { color: 'red', fontSize: 12 },
    ],
  ];
  for (const [props, box, title] of cases) {
    render(<QuorlensButton title="Place bid" {...props} />);
    expect(screen.getByRole('button', { name: 'Place bid' })).toHaveStyle(box);
    expect(screen.getByText('PLACE BID')).toHaveStyle(title);
  }
});

test('a button takes no presses while it is disabled or at work', () => {
  const onPress = jest.fn();
  const { rerender } = render(<QuorlensButton title="Bid" onPress={onPress} />);
  fireEvent.press(screen.getByRole('button'));
  rerender(<QuorlensButton title="Bid" onPress={onPress} loading />);
  expect(screen.queryByText('BID')).toBeNull();
  fireEvent.press(screen.getByRole('button'));
  rerender(<QuorlensButton title="Bid" onPress={onPress} disabled />);
  fireEvent.press(screen.getByRole('button'));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a pressable button needs something to show', () => {
  const { rerender, toJSON } = render(<PrimaryButton label="" />);
  expect(toJSON()).toBeNull();
  rerender(<PrimaryButton label="" icon={<BackArrowIcon />} />);
  expect(screen.getByRole('button')).toBeTruthy();
});

test('the plain button keeps its own test identifier', () => {
  render(<Button title="Save" variant="secondary" disabled />);
  expect(screen.getByTestId('Button')).toHaveStyle({ backgroundColor: '#FFFFFF' });
  expect(screen.getByText('Save')).toHaveStyle({ color: '#D9D9D9' });
});
