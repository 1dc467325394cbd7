/*
 * Presses the shelf button of a rendered product page and checks which address is handed to
 * openUrl, once for buying and once for enquiring.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { RetailItem } from '@/api/retailItem';
import { ProductDetailContent } from './ProductDetailContent';

/**
 * The mock prefix lets the hoisted jest.mock factory below refer to it, and the arrow there reads
 * it only when called.
 */
const mockOpened = jest.fn();
jest.mock('@/platform/HtmlFrame', () => ({ HtmlFrame: () => null }));
jest.mock('@/navigation/webPages', () => ({ openUrl: (url: string) => mockOpened(url) }));

const item: RetailItem = {
  retailItemId: '1',
  slug: 'pair-of-chairs',
  title: 'Chairs & Table?',
  creators: [{ displayName: 'Søn' }],
  isAvailable: true,
  config: { buyNowEnabled: true, enquireEnabled: true },
};
/**
 * Encoded form of "Enquiry | Søn, Chairs & Table?"; left raw, the & would start another mail
 * field.
 */
const subject = 'Enquiry%20%7C%20S%C3%B8n%2C%20Chairs%20%26%20Table%3F';

test.each([
  ['Add to Bag', item, /\/en\/buy\/_pair-of-chairs$/],
  // Without a page, it cannot be bought there.
  ['Enquire', { ...item, slug: undefined }, `mailto:enquiries@quorlens.example?subject=${subject}`],
])('"%s" opens the place for it', (name, retailItem, address) => {
  render(<ProductDetailContent retailItem={retailItem} />);
  fireEvent.press(screen.getByText(name));
  expect(mockOpened).toHaveBeenLastCalledWith(
    typeof address === 'string' ? address : expect.stringMatching(address),
  );
});
