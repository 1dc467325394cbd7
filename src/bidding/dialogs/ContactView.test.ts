/*
 * Runs contactOf over a table of props, each with the label and address it must give.
 */
import { contactOf } from './ContactView';

it.each([
  [{ country: 'HK' }, 'Hong Kong', 'tel:+852 0000 0101'],
  [{ country: 'XX' }, undefined, undefined],
  [{}, 'Email', 'mailto:enquiries@quorlens.example'],
  [{ email: 'a@b.example' }, '', 'mailto:a@b.example'],
  [
    { email: 'a@b.example', emailSubject: 'N1 Jewels & Watches | Pending ID - 4' },
    '',
    'mailto:a@b.example?subject=N1%20Jewels%20%26%20Watches%20%7C%20Pending%20ID%20-%204',
  ],
])('reaches the house by %j', (props, label, address) => {
  // An undefined label stands for no contact at all, whereas '' is a label to be matched.
  expect(contactOf(props)).toEqual(
    label === undefined ? undefined : expect.objectContaining({ label, address }),
  );
});
