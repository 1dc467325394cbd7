import type { ComponentType } from 'react';
import { StringConstants } from '@/localisation/stringConstants';
import { GlobeIcon, PackageIcon, ShieldCheckIcon, StarIcon, TruckIcon } from '@/ui/icons';

/** From where an item is sent. */
export type ShippingOrigin = { city?: string; state?: string; country?: string };

export type ProductPinData = {
  title: string;
  subtitle: string;
  icon: ComponentType;
  onPress?: () => void;
};

type ItemFacts = {
  hasFreeShipping: boolean;
  isAuthenticityGuaranteed: boolean;
  isCertifiedPreOwned: boolean;
  isPrivateSale: boolean;
  shipsInternationally: boolean;
  shipping: ShippingOrigin;
  onInternationalShippingPress?: () => void;
  onAuthenticityGuaranteePress?: () => void;
};

export function getShipsFromText({ city, state, country }: ShippingOrigin): string {
  if (!country) return StringConstants.shipWithinTheUS();
  const place = [state || city, country].filter(Boolean).join(', ');
  return `${StringConstants.shipsFrom()} ${place}`;
}

/** What the client can rely on, each with its sign. */
export function getProductPinsData(item: ItemFacts): ProductPinData[] {
  const { country } = item.shipping;
  const shipsFrom = getShipsFromText(item.shipping);
  const pins: (ProductPinData | false | '' | undefined)[] = [
    item.hasFreeShipping &&
      country && {
        title: StringConstants.freeShippingWithCountry({ country }),
        subtitle: shipsFrom,
        icon: PackageIcon,
      },
    item.shipsInternationally &&
      !item.isPrivateSale && {
        title: StringConstants.internationalShippingAvailable(),
        subtitle: `${StringConstants.customsDutiesAndTaxesMayApply()} ${shipsFrom}`,
        icon: GlobeIcon,
        onPress: item.onInternationalShippingPress,
      },
    country &&
      !item.shipsInternationally &&
      !item.isPrivateSale && {
        title: shipsFrom,
        subtitle: StringConstants.shipWithinCountryOnly({ country }),
        icon: TruckIcon,
      },
    item.isAuthenticityGuaranteed && {
      title: StringConstants.authenticityGuaranteed(),
      subtitle: StringConstants.weGuaranteeTheAuthenticity(),
      icon: StarIcon,
      onPress: item.onAuthenticityGuaranteePress,
    },
    item.isCertifiedPreOwned && {
      title: `${StringConstants.certifiedPreOwned()}, ${StringConstants.poweredByBucherer()}`,
      subtitle: StringConstants.watchProtection2YearWarranty(),
      icon: ShieldCheckIcon,
    },
  ];
  return pins.filter((pin) => typeof pin === 'object');
}
