import { ProductViewedSource } from '@/analytics/enums';
import { followOrigin } from '@/analytics/labels';
import type { SavedObject } from '@/api/savedObjects';
import { ASSET_TYPE, getImageUrl, IMAGE_SIZE, IMAGE_TYPE } from '@/core/imageUrls';
import { QuickSaveContainer } from '@/following/QuickSaveButton';
import { getFirstObjectCreatorNames, getTitleLines } from '@/lots/lotCreators';
import { navigateToLot, navigateToRetail } from '@/lots/lotNavigation';
import { GridCard } from '@/ui/pictures/GridCard';

const source = ProductViewedSource.SAVED;

/** What a card shows of an object, and what it opens. */
function cardOf(object: SavedObject) {
  const { title } = object;
  if (object.__typename === 'RetailItem') {
    const { retailItemId: id, slug } = object;
    return {
      id,
      saveableType: 'RetailItem',
      asset: ASSET_TYPE.RETAIL_ITEM,
      lines: [title],
      open: () => navigateToRetail({ retailId: id, slug, title: title ?? '', source }),
    } as const;
  }
  const { lotId: id, auction, objects } = object;
  const creators = auction.useCreatorSplit ? getFirstObjectCreatorNames(objects) : null;
  return {
    id,
    saveableType: 'Lot',
    asset: ASSET_TYPE.LOT,
    lines: getTitleLines(object, creators ?? undefined),
    open: () => {
      const { auctionId, type: auctionType } = auction;
      void navigateToLot({ lotId: id, auctionId, auctionType, source });
    },
  } as const;
}

type CollectionItemProps = { savedLotOrRetailItem: SavedObject; columns: number };

/** A saved lot or item of the shop. */
export function CollectionItem({ savedLotOrRetailItem, columns }: CollectionItemProps) {
  const { id, saveableType, asset, lines, open } = cardOf(savedLotOrRetailItem);
  const [title, subtitle] = lines;
  return (
    <QuickSaveContainer
      itemId={id}
      title={savedLotOrRetailItem.title}
      saveableType={saveableType}
      origin={followOrigin.Collection}
    >
      <GridCard
        testID="CollectionItem"
        image={getImageUrl(asset, id, IMAGE_SIZE.MEDIUM, IMAGE_TYPE.PRIMARY)}
        title={title}
        subtitle={subtitle}
        columns={columns}
        onPress={open}
      />
    </QuickSaveContainer>
  );
}
