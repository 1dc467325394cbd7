import { StyleSheet, View } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { LotHeadline } from '@/lots/LotHeadline';
import type { LegacyLot } from '@/session/globalStore/legacyContent';
import { NamedCollapsibleBlock } from '@/ui/CollapsibleBlock';
import { color } from '@/ui/theme';
import { TextWebView } from '@/ui/webPages/TextWebView';
import { capitalizeFirstLetter } from '@/utils';
import { getDescription, hasDescription } from '../lotPage/lotTexts';
import { estimatesOf } from './AuctionLotCell';

/** What an older lot is, what it fetched or may fetch, and what the catalogue says of it. */
export const LotDetailInfo = ({ lot }: { lot: LegacyLot }) => (
  <>
    <LotHeadline
      estimates={estimatesOf(lot)}
      lotState={lot.state}
      lotSymbols={lot.lotSymbols}
      lotSold={lot.sold}
      salePrice={lot.salePrice}
      currency={lot.currency}
      guaranteeLine={lot.guaranteeLine}
      conciseDescription={lot.conciseDescription}
    />
    <View style={styles.separator} />
    {hasDescription(lot) && <LotEssays lot={lot} />}
  </>
);

const essays = [
  ['Condition Report', 'condition'],
  ['Authentication', 'authentication'],
  ['Saleroom Notice', 'salesRoomNotice'],
  ['Provenance', 'provenance'],
  ['Exhibited', 'exhibition'],
  ['Illustrated Note', 'illustrationNote'],
  ['Technical Analysis', 'technicalAnalysis'],
  ['Literature', 'literature'],
  ['Catalogue Note', 'catalogueNote'],
  ['Signature Details', 'signatureDetails'],
] as const;

function LotEssays({ lot }: { lot: LegacyLot }) {
  const texts = { ...lot, catalogueNote: lot.catalogueNote ?? lot.catalogNote };
  return (
    <>
      <NamedCollapsibleBlock title={StringConstants.description()}>
        <TextWebView stringHTML={getDescription(lot)} />
      </NamedCollapsibleBlock>
      {essays.map(([title, name]) => {
        const text = texts[name];
        return (
          text && (
            <NamedCollapsibleBlock key={name} title={title} initiallyCollapsed>
              <TextWebView stringHTML={capitalizeFirstLetter(text)} />
            </NamedCollapsibleBlock>
          )
        );
      })}
    </>
  );
}

const styles = StyleSheet.create({
  separator: { height: 1, marginTop: 24, backgroundColor: color.black50 },
});
