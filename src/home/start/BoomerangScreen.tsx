import type { ScreenProps } from '@/navigation/screenArguments';
import { IntroSlides } from './IntroSlides';
import { slides } from './slides';

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    BoomerangScreen: { onFinish: () => void };
  }
}

/** Introduces the app, once, after the first splash. */
export const BoomerangScreen = ({ onFinish }: ScreenProps<'BoomerangScreen'>) => (
  <IntroSlides slides={slides} onFinish={onFinish} />
);
