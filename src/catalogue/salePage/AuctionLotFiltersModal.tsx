import type { Auction } from '@/api/auction';
import { addActionBreadcrumb } from '@/core/errors/errorReporting';
import { SearchFilterModal } from '@/search/filters/SearchFilterModal';
import { refined } from '@/search/searchState';
import { QUICK_FILTER_ALGOLIA_ATTRIBUTE as lotState } from './lotFilters';
import type { LotSearch } from './useLotSearch';

type AuctionLotFiltersModalProps = {
  auction: Pick<Auction, 'currency'>;
  lotSearch: LotSearch;
  modalVisible: boolean;
  dismiss: () => void;
  onApply: () => void;
  /** How many lots are listed, on all pages. */
  customHits: number;
  extraLoading?: boolean;
};

/** The filters of an auction's lots. */
export function AuctionLotFiltersModal(props: AuctionLotFiltersModalProps) {
  const { auction, lotSearch, modalVisible } = props;
  const { setSearchState, optionalFilters } = lotSearch;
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
