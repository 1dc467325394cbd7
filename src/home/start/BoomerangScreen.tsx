import { IntroSlides } from './IntroSlides';
import { slides } from './slides';

/** Introduces the app, once, after the first splash. */
export const BoomerangScreen = ({ onFinish }: { onFinish: () => void }) => (
  <IntroSlides slides={slides} onFinish={onFinish} />
);
