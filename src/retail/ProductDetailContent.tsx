/*
 * Turns one loaded RetailItem into the whole product page. The first object's metadata and the
 * item's own fields are boiled down to a headline, a date, a set of pins and one shelf button, and
 * these plain values are passed to the parts that draw them. The only state kept here belongs to
 * the authenticity guarantee: its pin opens a bottom sheet, and the content of that sheet reports
 * its height back so that the sheet can fit it.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { RetailItem } from '@/api/retailItem';
import { ColorPalette } from '@/core/colors';
import { ImageSize } from '@/core/vocabulary/apiEnums';
import { MARKETPLACE_BUYER_TERMS_URL } from '@/core/vocabulary/appConstants';
import { enquiriesEmail } from '@/core/vocabulary/constants';
import { StringConstants } from '@/localisation/stringConstants';
import { openRetailWebPage } from '@/lots/lotNavigation';
import { saveRecentRetailItemView } from '@/lots/recentlyViewed';
import { navigateToModal } from '@/navigation/commands';
import { navigateToWebView, openUrl } from '@/navigation/webPages';
import { BottomSheet } from '@/ui/layers/BottomSheet';
import { useSideSpacing } from '@/ui/useSideSpacing';
import { AuthenticityGuarantee } from './AuthenticityGuarantee';
import { ImageGallery } from './ImageGallery';
import {
  getConstructionDate,
  getHeadline,
  getMediaURLsBySize,
  getPrice,
  isRetailItemPrivateSale,
} from './itemFacts';
import { extractMetadataByKeys } from './metadata';
import { PDPCell } from './PDPCell';
import { ProductDetailScreenDetails } from './ProductDetailScreenDetails';
import { ProductPin } from './ProductPin';
import { getProductPinsData } from './productPins';
import { getStickyShelfButtonOptions, ScreenWithStickyShelf } from './ScreenWithStickyShelf';
import { createShareLink } from './shareItem';
import { Tombstone } from './Tombstone';

/**
 * The order matters: the component takes the results apart by position, so a key added or moved
 * here must be added or moved in that destructuring as well.
 */
const headKeys = [
  'Century',
  'Century Prefix',
  'Circa',
  'Construction Year Start',
  'Construction Year End',
  'Certified Pre-Owned By Bucherer',
] as const;

/** An item of the shop: its pictures, what it is, and the way to have it. */
export function ProductDetailContent({ retailItem }: { retailItem: RetailItem }) {
  const sides = useSideSpacing();
  const { retailItemId, title, guaranteeLine, shipping, config } = retailItem;
  // Depends on the id alone, so fresh data for the same item does not record a second view.
  useEffect(() => saveRecentRetailItemView(retailItemId), [retailItemId]);
  const [isGuaranteeOpen, setGuaranteeOpen] = useState(false);
  // Stays 0 until the guarantee has been laid out and reports its height, which then becomes the
  // snap point of the sheet.
  const [guaranteeHeight, setGuaranteeHeight] = useState(0);

  const metadata = retailItem.objects?.[0]?.metadata;
  // A key that is not found leaves undefined in its place, so the later names still line up with
  // their keys.
  const [century, centuryPrefix, circa, constructionYearStart, constructionYearEnd, certified] =
    extractMetadataByKeys(headKeys, metadata);
  const headline = getHeadline(retailItem.attribution, retailItem.creators);
  const isPrivateSale = isRetailItemPrivateSale(retailItem.propertyType);
  // Destinations without a name drop out: names France, none, Italy give two countries. Without a
  // list the result is undefined and the pin gets no press handler, whereas an empty list still
  // gives it one.
  const countries = shipping?.availableShippingDestinations?.flatMap(
    ({ englishShortNameReadingOrder }) => englishShortNameReadingOrder ?? [],
  );
  const { city, state, countryISO } = shipping?.originAddress ?? {};
  // Metadata that says false counts as not found, so the mere presence of the certified entry is
  // enough to tell that the item is certified.
  const pins = getProductPinsData({
    hasFreeShipping: shipping?.hasFreeShipping ?? false,
    isAuthenticityGuaranteed: Boolean(guaranteeLine),
    isCertifiedPreOwned: certified !== undefined,
    isPrivateSale,
    shipsInternationally: shipping?.shipsInternationally ?? false,
    shipping: { city, state, country: countryISO?.englishShortNameReadingOrder },
    onInternationalShippingPress:
      countries && (() => void navigateToModal('InternationalShippingModal', { countries })),
    // Only opens the sheet; what it shows depends on guaranteeLine, the same value that decides
    // isAuthenticityGuaranteed above.
    onAuthenticityGuaranteePress: () => setGuaranteeOpen(true),
  });

  const webPage = createShareLink('RetailItem', retailItem.slug);
  // A missing headline or title leaves no stray comma: with the title alone the subject reads
  // "Enquiry | Chairs".
  const subject = `Enquiry | ${[headline, title].filter(Boolean).join(', ')}`;
  // Buying needs the setting and a web page. When the page is missing, buyNowEnabled turns false
  // and the choice falls through to enquiring, if that is enabled.
  const button = getStickyShelfButtonOptions({
    isAvailable: retailItem.isAvailable ?? false,
    // It is bought on its web page.
    buyNowEnabled: Boolean(config?.buyNowEnabled && webPage),
    enquireEnabled: config?.enquireEnabled ?? false,
    // The empty fallback only satisfies the type, because this handler is attached only when
    // webPage is there.
    onBuy: () => void openRetailWebPage(webPage ?? '', retailItemId),
    onEnquire: () =>
      void openUrl(`mailto:${enquiriesEmail}?subject=${encodeURIComponent(subject)}`),
  });

  // The pins get their section only when there are some, since an empty Section would still draw
  // its border and padding. The cell with the terms is left out for private sales, even where
  // buying is enabled.
  return (
    <ScreenWithStickyShelf buttonOptions={button} testID="ProductDetailScreenComponent">
      <ScrollView contentContainerStyle={styles.page}>
        <ImageGallery images={getMediaURLsBySize(ImageSize.Large, retailItem.media)} />
        <Section>
          <Tombstone
            constructionDate={getConstructionDate({
              century,
              centuryPrefix,
              circa,
              constructionYearStart,
              constructionYearEnd,
            })}
            headline={headline}
            price={getPrice(retailItem.pricing?.currency, retailItem.pricing?.listPrice)}
            showTag={certified !== undefined}
            subtitle={title}
          />
        </Section>
        {pins.length > 0 && (
          <Section>
            {pins.map((pin) => (
              <ProductPin key={pin.title} {...pin} />
            ))}
          </Section>
        )}
        <Section>
          <ProductDetailScreenDetails retailItem={retailItem} metadata={metadata} />
        </Section>
        {config?.buyNowEnabled && !isPrivateSale && (
          <View style={sides.margin}>
            <PDPCell
              title={StringConstants.conditionOfBusiness()}
              subtitle={StringConstants.readMoreHere()}
              onPress={() => navigateToWebView(MARKETPLACE_BUYER_TERMS_URL)}
            />
          </View>
        )}
      </ScrollView>
      <BottomSheet
        isModalOpen={isGuaranteeOpen}
        onClose={() => setGuaranteeOpen(false)}
        snapPoint={guaranteeHeight}
        renderContent={() =>
          guaranteeLine ? (
            <AuthenticityGuarantee
              guaranteeLine={guaranteeLine}
              onDismiss={() => setGuaranteeOpen(false)}
              onContentLayout={setGuaranteeHeight}
            />
          ) : null
        }
      />
    </ScreenWithStickyShelf>
  );
}

/**
 * A component rather than a style, so that each block can call useSideSpacing for its own margins.
 */
const Section = ({ children }: { children: ReactNode }) => (
  <View style={[styles.section, useSideSpacing().margin]}>{children}</View>
);

const styles = StyleSheet.create({
  page: { paddingBottom: 32 },
  section: {
    gap: 24,
    paddingVertical: 24,
    borderTopWidth: 1,
    borderTopColor: ColorPalette.grey20,
  },
});
