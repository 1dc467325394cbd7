import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { moment } from '@/core/moment';
import * as links from '@/platform/links';
import { CollapsibleBlock } from './CollapsibleBlock';
import { ContactLink } from './Contact';
import { CountDownTimer } from './CountDownTimer';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the countdown ends in its text by itself', () => {
  const end = moment().startOf('second').add(3, 'seconds');
  render(<CountDownTimer countDownDate={end} label="left" fallback="over" />);
  expect(screen.getByText('00:00:03')).toBeTruthy();
  act(() => jest.advanceTimersByTime(2000));
  expect(screen.getByText('over')).toBeTruthy();
  expect(screen.queryByText('left')).toBeNull();
});

test('a contact opens what the device can open', async () => {
  const canOpen = jest.spyOn(links, 'canOpenAddress').mockResolvedValue(true);
  const open = jest.spyOn(links, 'openAddress').mockResolvedValue();
  render(<ContactLink link="a@quorlens.example" linkType="Email" />);
  fireEvent.press(screen.getByRole('button'));
  await waitFor(() => expect(open).toHaveBeenCalledWith('mailto:a@quorlens.example'));
  canOpen.mockResolvedValue(false);
  fireEvent.press(screen.getByRole('button'));
  await act(async () => undefined);
  expect(open).toHaveBeenCalledTimes(1);
});

test('a collapsible block opens and closes; colours that the theme does not know change nothing', () => {
  render(
    <CollapsibleBlock title="Provenance" titleColor="#123456">
      <Text>content</Text>
    </CollapsibleBlock>,
  );
  expect(screen.getByText('Provenance')).toHaveStyle({ color: '#00253e' });
  fireEvent.press(screen.getByText('Provenance'));
  expect(screen.queryByText('content')).toBeNull();
});
