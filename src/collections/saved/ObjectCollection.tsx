import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { SavedObject } from '@/api/savedObjects';
import { ColorPalette } from '@/core/colors';
import { StringConstants } from '@/localisation/stringConstants';
import { ObjectsIcon } from '@/ui/icons';
import { GridSkeleton } from '@/ui/pictures/GridCard';
import { HeadlineBold20 } from '@/ui/typography';
import { isWide } from '@/ui/useSideSpacing';
import { CollectionItem } from './CollectionItem';
import { countOf } from './collectionsState';
import { objectRows, type ObjectRow } from './objectRows';
import { EmptyTab, SavedThingsList, type SavedListProps } from './SavedThingsList';

/** The window decides: tablets turn, and browsers are resized. */
function useColumns(): number {
  const { width, height } = useWindowDimensions();
  if (!isWide(width)) return 2;
  return height >= width ? 3 : 4;
}

function taglineOf({ filter, pages }: SavedListProps['list']): string | undefined {
  const count = countOf(pages, filter);
  if (!count) return undefined;
  if (count === 1) return StringConstants.collectionsObjectsOneObjectTagline();
  const isByClosingDate = filter === 'upcoming' || filter === 'past';
  const order = isByClosingDate
    ? StringConstants.itemsSortedByClosingDate()
    : StringConstants.itemsSortedByDateSaved();
  return `${count} ${order}`;
}

type ObjectCollectionProps = SavedListProps & { handleCTAPressed: () => void };

/** The lots and the items of the shop that the client saved. */
export function ObjectCollection({ handleCTAPressed, ...props }: ObjectCollectionProps) {
  const columns = useColumns();
  const { filter, pages } = props.list;
  const objects = pages.items as readonly SavedObject[];
  return (
    <SavedThingsList
      key={columns}
      {...props}
      testID="ObjectCollection"
      rows={objectRows(objects, columns, filter === 'upcoming')}
      keyOf={({ key }) => key}
      renderRow={(row) => <Row row={row} columns={columns} />}
      tagline={taglineOf(props.list)}
      placeholders={
        <View testID="ObjectCollectionSkeleton">
          <GridSkeleton count={10} columns={columns} />
        </View>
      }
      empty={
        <EmptyTab
          image={<ObjectsIcon />}
          description={StringConstants.collectionsObjectsEmptyDescription()}
          buttonProps={{
            buttonText: StringConstants.collectionsObjectsEmptyCTA(),
            onPress: handleCTAPressed,
          }}
        />
      }
    />
  );
}

const sectionTitles: Partial<Record<string, () => string>> = {
  Live: StringConstants.lotLabelsLive,
  Closing: StringConstants.lotsAreClosing,
  ClosingSoon: StringConstants.auctionsLabelsClosingSoon,
  AcceptingBids: StringConstants.auctionsLabelsAcceptingBids,
  Published: StringConstants.auctionsLabelsPreviewSale,
};

function Row({ row, columns }: { row: ObjectRow; columns: number }) {
  switch (row.kind) {
    case 'title':
      return (
        <View style={styles.title}>
          {row.state === 'Live' && <View style={styles.dot} />}
          <HeadlineBold20 role="heading">{sectionTitles[row.state]?.()}</HeadlineBold20>
        </View>
      );
    case 'objects':
      return (
        <View style={styles.row}>
          {row.objects.map((object, place) => (
            <CollectionItem key={place} savedLotOrRetailItem={object} columns={columns} />
          ))}
        </View>
      );
    case 'divider':
      return <View style={styles.divider} />;
  }
}

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 16 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: ColorPalette.red60 },
  row: { flexDirection: 'row', gap: 16, marginBottom: 32 },
  divider: {
    height: 16,
    marginVertical: 24,
    marginHorizontal: -16,
    backgroundColor: ColorPalette.grey20,
  },
});
