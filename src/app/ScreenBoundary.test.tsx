import { render, screen } from '@testing-library/react-native';
import { AppText } from '@/ui/AppText';
import { ScreenBoundary } from './ScreenBoundary';

const Broken = () => {
  throw new Error('Broken');
};

it('offers another try of a screen that fails, and leaves a bar without the part that does', () => {
  jest.spyOn(console, 'error').mockImplementation();
  render(
    <ScreenBoundary>
      <AppText>Back</AppText>
      <ScreenBoundary isInBar>
        <Broken />
      </ScreenBoundary>
    </ScreenBoundary>,
  );
  expect(screen.getByText('Back')).toBeTruthy();
  render(
    <ScreenBoundary>
      <Broken />
    </ScreenBoundary>,
  );
  expect(screen.getByText('Retry')).toBeTruthy();
});
