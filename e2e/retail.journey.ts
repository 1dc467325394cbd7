import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { openInside, runInside } from './insideApp';
import type { Journey } from './journey';
import { lookAround, signIn } from './signIn';
import { toldEvents } from './told';
import { until } from './until';

const handbag = '4f0d6c5e-9a4b-4c9b-9b4f-1e7d5a3c6b54';
const lamp = '7c3a9f8b-2d7e-4fce-8e7c-4b0a8d6f9e87';
const privateLandscape = '2d8b4a3c-7e2f-4a79-9f2d-9c5b3e1a4f32';
const sneakers = '3e9c5b4d-8f3a-4b8a-8a3e-0d6c4f2b5a43';

const openItem = (page: Page, retailItemId?: string) =>
  runInside(
    page,
    `the('navigateToScreen')('ProductDetailScreen', undefined, ${JSON.stringify({ retailItemId })})`,
  );

export const journeys: Journey[] = [
  {
    name: 'shop: a client leafs through the pictures, reads what is promised, saves and buys',
    async run({ page, house }) {
      await openInside(page);
      await page.goto(house);
      await signIn(page, 'Felix Ardenvale');
      await page.getByTestId('HomeScreenComponent').waitFor();
      await openItem(page);
      await page.getByRole('heading', { name: 'Orvane' }).waitFor();

      const pictures = page.getByTestId('ImageGallery');
      await pictures.getByRole('button', { name: '2 / 3' }).last().click();
      await pictures.getByRole('button', { name: '2 / 3' }).first().click();
      const gallery = page.getByTestId('ImageGalleryFullScreen');
      await gallery.getByRole('img', { name: '2 / 3' }).waitFor();
      // Enlarged, it is moved about; seen whole, it gives way to the next.
      const drag = async () => {
        await page.mouse.move(300, 500);
        await page.mouse.down();
        await page.mouse.move(80, 500, { steps: 8 });
        await page.mouse.up();
      };
      const turner = gallery.getByRole('button', { name: '3 / 3' });
      // The page slides in.
      await turner.click({ trial: true });
      await page.mouse.dblclick(200, 500);
      await turner.waitFor({ state: 'detached' });
      await drag();
      await gallery.getByRole('img', { name: '2 / 3' }).waitFor();
      await page.mouse.dblclick(200, 500);
      await turner.waitFor();
      const next = gallery.getByRole('img', { name: '3 / 3' });
      // A busy machine can miss the whole of a quick drag.
      await until(async () => {
        await drag();
        await page.waitForTimeout(1000);
        return next.isVisible();
      }, 'the drag turns to the next picture');
      await gallery.getByTestId('CloseButton').click({ position: { x: 10, y: 10 } });
      await gallery.waitFor({ state: 'detached' });
      await page.getByText('Authenticity Guaranteed').click();
      await page.getByText('Orvane, Meridian Chronograph, circa 1964').waitFor();
      await page.getByRole('button', { name: 'I understand' }).click();
      await page.getByTestId('AuthenticityGuarantee').waitFor({ state: 'detached' });
      await page.getByText('International Shipping Available').click();
      await page.getByTestId('InternationalShipping').getByText('Switzerland').waitFor();
      await page.goBack();

      await page.getByTestId('SaveIconButton').click();
      await page.getByRole('button', { name: 'Save', pressed: true }).waitFor();
      await page.getByRole('button', { name: 'Share' }).click();
      await page.getByText('Link copied').waitFor();
      const shop = page.context().waitForEvent('page');
      await page.getByRole('button', { name: 'Add to Bag' }).click();
      await (await shop).getByRole('heading', { name: 'Meridian Chronograph' }).waitFor();

      await page.goto('about:blank');
      await until(async () => {
        const events = await toldEvents(house);
        const told = (name: string) => events.find(({ event }) => event === name)?.properties;
        return (
          told('Viewed FullscreenImage Screen')?.Source === 'PDP' &&
          told('Share Item')?.Source === 'PDP' &&
          told('Item Followed')?.follow_origin === 'retail item page'
        );
      }, 'analytics know what was done on the page');
    },
  },
  {
    name: 'shop: what cannot be had offers no way to buy, and an unknown item leads back',
    async run({ page, house, desk }) {
      await openInside(page);
      await page.goto(house);
      await lookAround(page);
      await page.getByTestId('HomeScreenComponent').waitFor();

      await openItem(page, handbag);
      assert.ok(await page.getByRole('button', { name: 'Not Available' }).isDisabled());
      await page.goBack();

      await openItem(page, lamp);
      await page.getByText('Price Upon Request').waitFor();
      assert.equal(await page.getByTestId('ButtonContainer').count(), 0);
      await page.goBack();

      await openItem(page, privateLandscape);
      await page.getByRole('button', { name: 'Enquire' }).waitFor();
      await page.getByText('Early 20th Century').waitFor();
      for (const hidden of ['SKU', 'Provenance', 'Conditions of Business'])
        assert.equal(await page.getByText(hidden, { exact: true }).count(), 0, hidden);
      assert.equal(await page.getByTestId('ProductPin').count(), 0);
      await page.goBack();

      await openItem(page, 'unknown');
      await page.getByText('The page you are looking for does not seem to exist').waitFor();
      await page.getByRole('button', { name: 'Back' }).click();

      await desk('faults', { target: 'RetailItem', effect: 'fail', times: 99 });
      await openItem(page, sneakers);
      await page.getByText('The page you are looking for does not seem to exist').waitFor();
      assert.equal(await page.getByTestId('SaveIconButton').count(), 0);
      await fetch(`${house}/desk/faults`, { method: 'DELETE' });
      await page.getByRole('button', { name: 'Retry' }).click();
      await page.getByTestId('SaveIconButton').waitFor();
      await page.getByRole('button', { name: 'Back' }).click();
      await page.getByTestId('PDPHeader').waitFor({ state: 'detached' });
    },
  },
];
