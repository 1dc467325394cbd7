import type { LotCarouselImage } from '@/core/lotFacts';

/** Records of the web servers' older JSON services, as far as screens read them. */

export type LegacyLot = {
  id?: string;
  lotId?: string;
  lotPath?: string;
  title?: string;
  lotNr?: string | number;
  lotNumber?: string;
  saleAndLotId?: string;
  houseLotURL?: string;
  auctionSaleNumber?: string;
  auctionName?: string;
  auctionDate?: string | number;
  auctionDateDisplay?: string;
  location?: { name?: string };
  departmentCode?: string;
  smallImage?: string;
  imageList?: LotCarouselImage[];
  estimateLow?: number;
  estimateHigh?: number;
  estimateOnRequest?: boolean;
  currency?: string;
  state?: string;
  sold?: boolean;
  salePrice?: number;
  lotSymbols?: string[];
  guaranteeLine?: string;
  conciseDescription?: string;
  consignmentDesignation?: string;
  relativeFlag?: boolean;
  relativeHeight?: number;
  relativeLength?: number;
  relativeUnit?: string;
  signedDate?: string;
  description?: string;
  yearRange?: string;
  objectDate?: string;
  medium?: string;
  country?: string;
  dimensions?: string;
  circa?: string;
  executed?: string;
  condition?: string;
  authentication?: string;
  salesRoomNotice?: string;
  provenance?: string;
  exhibition?: string;
  illustrationNote?: string;
  technicalAnalysis?: string;
  literature?: string;
  catalogueNote?: string;
  catalogNote?: string;
  signatureDetails?: string;
};

type Dates = { from: string; to: string };

export type LegacySale = {
  id?: string;
  title?: string;
  linkUrl?: string;
  smallImage?: string;
  startDate?: number;
  startDateDisplay?: string;
  past?: boolean;
  location?: { name?: string };
  sessions?: {
    sessionNumber?: number;
    startDateDisplay?: string;
    startLot?: string | number;
    endLot?: string | number;
  }[];
  state?: string;
  eventStatusPath?: string;
  /** As it is to be read, with its currency. */
  saleTotal?: string;
  aggregated?: { totalPrice: number };
  currency?: string;
  showSalesResult?: boolean;
  overview?: string;
  conditionsOfSale?: string;
  exhibitions?: {
    location?: string;
    startDateDisplay?: string;
    endDateDisplay?: string;
    dates?: Dates[];
  }[];
  departments?: { name: string }[];
  hdStreamId?: string;
};

export type LotsPage = { lots?: LegacyLot[]; sale?: LegacySale; totalLots?: number };

export type FavoriteRecord = { id: string; lot?: LegacyLot; path?: string };
