import { useEffect } from 'react';
import type { Auction } from '@/api/auction';
import { addActionBreadcrumb } from '@/core/errors/errorReporting';
import { mergeOptions } from '@/navigation/commands';
import { useComponentId } from '@/navigation/screenLifecycle';
import { SearchFilterModal } from '@/search/filters/SearchFilterModal';
import { refined } from '@/search/searchState';
import { color } from '@/ui/theme';
import { isAndroid } from '@/utils';
import { QUICK_FILTER_ALGOLIA_ATTRIBUTE as lotState } from './lotFilters';
import type { LotSearch } from './useLotSearch';

type AuctionLotFiltersModalProps = {
  auction: Pick<Auction, 'currency'>;
  lotSearch: LotSearch;
  modalVisible: boolean;
  dismiss: () => void;
  onApply: () => void;
  /** How many lots a quick filter left that the search doesn't know. */
  customHits?: number;
  extraLoading?: boolean;
};

/** The filters of an auction's lots. */
export function AuctionLotFiltersModal(props: AuctionLotFiltersModalProps) {
  const { auction, lotSearch, modalVisible } = props;
  const { setSearchState, optionalFilters } = lotSearch;
  useStatusBarBehind(modalVisible);
  return (
    <SearchFilterModal
      visible={modalVisible}
      dismiss={props.dismiss}
      currency={auction.currency}
      customHits={props.customHits}
      extraLoading={props.extraLoading}
      optionalFilters={optionalFilters}
      isLoading={!optionalFilters}
      missingFilters={lotSearch.missingFilters}
      clearFilters={() =>
        setSearchState((state) =>
          refined(state, {
            refinementList: { [lotState]: state.refinementList?.[lotState] ?? [] },
            range: {},
          }),
        )
      }
      applyFilterCallback={({ refinementList, range }) => {
        addActionBreadcrumb('auction', 'Applied auction filters', {
          listFilters: refinementList,
          rangeFilters: range,
        });
        props.onApply();
      }}
    />
  );
}

/** On Android the bar of the screen beneath has to suit the white panel that slides over it. */
function useStatusBarBehind(isOpen: boolean): void {
  const componentId = useComponentId();
  useEffect(() => {
    if (!isAndroid) return;
    const timer = setTimeout(
      () =>
        mergeOptions(componentId, {
          statusBar: isOpen
            ? { backgroundColor: color.white, style: 'dark' }
            : { backgroundColor: color.navy100, style: 'light' },
        }),
      isOpen ? 500 : 0,
    );
    return () => clearTimeout(timer);
  }, [componentId, isOpen]);
}
