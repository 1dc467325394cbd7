import { StyleSheet, View } from 'react-native';
import type { CurrencyRates, Estimates } from '@/api/auction';
import { validHTML } from '@/core/textTools';
import { formatAmount } from '@/core/utilities';
import { BidStrings, StringConstants } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';
import { HtmlWebView } from '@/ui/webPages/HtmlWebView';
import { EstimateRange } from './EstimateRange';
import { LotSymbols } from './LotSymbols';
import { parseRezedaradiSymbolURLs } from './lotSymbolsList';

type Names = {
  /** The lot's title. */
  guaranteeLine?: string;
  /** The creators of the lot's objects, in one line. */
  creator?: string;
  subtitle?: string;
  /** Plain or HTML. */
  conciseDescription?: string;
  isWithdrawn?: boolean;
};

type LotHeadlineProps = Names & {
  /** Lots of the house's own platform tell their price in their bidding section. */
  isTarnelAuction?: boolean;
  lotSold?: boolean;
  /** Hammer price with premium. */
  salePrice?: number;
  currency?: string;
  estimates?: Omit<Estimates, '__typename'>;
  currencyRates?: CurrencyRates;
  lotState?: string;
  /** Addresses of icons. */
  lotSymbols?: string[];
};

/** What a lot is, at the head of its page. */
export const LotHeadline = (props: LotHeadlineProps) => (
  <View>
    <LotNames {...props} />
    {!props.isTarnelAuction && (
      <View style={{ marginTop: 8 }}>
        {props.lotSold ? (
          props.salePrice !== undefined && (
            <AppText smallText>
              {`${StringConstants.lotSold().toUpperCase()} ${formatAmount(props.salePrice)} ${props.currency ?? ''} (${BidStrings.hammerPrice()})`}
            </AppText>
          )
        ) : (
          <EstimateRange
            estimates={props.estimates}
            currency={props.currency}
            currencyRates={props.lotState === 'Closed' ? undefined : props.currencyRates}
            showEstimatePrefix
          >
            <LotSymbols lotSymbols={parseRezedaradiSymbolURLs(props.lotSymbols)} />
          </EstimateRange>
        )}
      </View>
    )}
  </View>
);

function LotNames({ guaranteeLine, creator, subtitle, conciseDescription, isWithdrawn }: Names) {
  const [primary, secondary] = creator ? [creator, guaranteeLine] : [guaranteeLine, subtitle];
  return (
    <>
      {primary && <Title primary={primary} secondary={secondary} isWithdrawn={isWithdrawn} />}
      {primary && isWithdrawn ? (
        <AppText font="BentonSansMedium" style={{ lineHeight: 20 }}>
          {StringConstants.lotWithdrawn_string()}
        </AppText>
      ) : (
        <ConciseDescription text={conciseDescription} />
      )}
    </>
  );
}

type TitleProps = { primary: string; secondary?: string; isWithdrawn?: boolean };

export function Title({ primary, secondary, isWithdrawn = false }: TitleProps) {
  const textColor = isWithdrawn ? color.black60 : color.grey90;
  return (
    <>
      <AppText
        h2
        role="heading"
        font="MercuryDisplaySemiBold"
        color={textColor}
        style={styles.primary}
      >
        {primary}
      </AppText>
      {secondary && (
        <AppText size={16} color={textColor} style={styles.secondary}>
          {secondary}
        </AppText>
      )}
    </>
  );
}

function ConciseDescription({ text }: { text?: string }) {
  if (!text) return null;
  if (validHTML(text)) return <HtmlWebView stringHTML={text} />;
  return (
    <AppText font="MercuryDisplaySemiBold" color={color.darkBlue} size={20} style={textStyle}>
      {text}
    </AppText>
  );
}

export const textStyle = { fontSize: 20, letterSpacing: 0.6, lineHeight: 24, marginTop: 16 };

const styles = StyleSheet.create({
  primary: { lineHeight: 28, marginTop: 16 },
  secondary: { lineHeight: 21, marginBottom: 4 },
});
