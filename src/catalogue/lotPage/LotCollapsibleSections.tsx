import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { LoginScreenSource } from '@/analytics/enums';
import { productInteractionType, type ProductInteractionType } from '@/analytics/labels';
import type { LotPageLot } from '@/bidding/lotPanel/lotPageLot';
import { connectionLost } from '@/core/connectionLost';
import { getBrightspotCatalogueLotWebviewUrl } from '@/core/settings/environment';
import { EMAIL_STRINGS } from '@/core/vocabulary/appConstants';
import { StringConstants } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import { loginScreenArgs } from '@/login/loginScreenArgs';
import { navigateToModal } from '@/navigation/commands';
import { navigateToWebView, openUrl } from '@/navigation/webPages';
import { onWebViewInteraction } from '@/navigation/webViewStore';
import { retryTokenRefresh, useClientState } from '@/session/auth';
import { AppText } from '@/ui/AppText';
import { NamedCollapsibleBlock } from '@/ui/CollapsibleBlock';
import { FailedToLoad } from '@/ui/loading/FailedToLoad';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { HtmlWebView } from '@/ui/webPages/HtmlWebView';
import { getCatalogueSections, getConditionReportInfo, getDescription } from './lotTexts';

const texts = textsOf('LotCollapsible_Utils');

/** The site's own page about a lot, where editors have written one. */
export const brightspotUrl = (lotId: string): string =>
  getBrightspotCatalogueLotWebviewUrl() + lotId;

function useHasCataloguePage(lotId: string): boolean {
  const [hasPage, setHasPage] = useState(false);
  useEffect(() => {
    const request = new AbortController();
    fetch(brightspotUrl(lotId), { signal: request.signal }).then(
      ({ status }) => setHasPage(status === 200),
      () => undefined,
    );
    return () => request.abort();
  }, [lotId]);
  return hasPage;
}

type LotCollapsibleSectionsProps = {
  lot: LotPageLot;
  onInteraction: (kind: ProductInteractionType) => void;
};

/** What the catalogue says about a lot, section by section. */
export function LotCollapsibleSections({ lot, onInteraction }: LotCollapsibleSectionsProps) {
  const hasCataloguePage = useHasCataloguePage(lot.lotId);
  const notices = lot.generalLotNotices ?? [];
  const {
    ClickLotDetails: details,
    ClickConditionReport: condition,
    ClickAdditionalNotices: additional,
  } = productInteractionType;
  return (
    <View style={{ marginVertical: 8 }}>
      <NamedCollapsibleBlock
        title={StringConstants.description()}
        onPress={() => onInteraction(details)}
      >
        <HtmlWebView stringHTML={getDescription(lot)} />
      </NamedCollapsibleBlock>
      {getCatalogueSections(lot).map(({ title, html, press }) => (
        <NamedCollapsibleBlock
          key={press}
          title={title}
          initiallyCollapsed
          onPress={() => onInteraction(press)}
        >
          <HtmlWebView stringHTML={html} />
        </NamedCollapsibleBlock>
      ))}
      <ConditionReport lot={lot} onPress={() => onInteraction(condition)} />
      {notices.length > 0 && (
        <NamedCollapsibleBlock
          title={StringConstants.additionalNotices()}
          initiallyCollapsed
          onPress={() => onInteraction(additional)}
        >
          {notices.map(({ id, content }) => (
            <HtmlWebView key={id} stringHTML={content} />
          ))}
        </NamedCollapsibleBlock>
      )}
      {hasCataloguePage && (
        <NamedCollapsibleBlock
          title="Catalogue Note"
          initiallyCollapsed
          enrichedLotCatalogueContentEnabled
          onPress={() => navigateToWebView(brightspotUrl(lot.lotId), onWebViewInteraction)}
        />
      )}
    </View>
  );
}

/** For clients who are signed in: the report or, before it is published, whom to ask. */
function ConditionReport({ lot, onPress }: { lot: LotPageLot; onPress: () => void }) {
  const client = useClientState();
  const { conditionReport: report, conditionReportPublished: isPublished } = lot;
  const isMissing = isPublished && !report;
  if (isMissing && (client === 'signed in' || client === 'unknown')) return null;
  const html = getConditionReportInfo(
    report,
    lot.conditionDisclaimer,
    lot.conditionReportDisclaimers,
  );
  return (
    <NamedCollapsibleBlock
      title={texts.conditionReport_string()}
      initiallyCollapsed
      onPress={onPress}
    >
      {client === 'visitor' ? (
        <LogInLink />
      ) : isMissing ? (
        <FailedToLoad error={connectionLost()} onRetry={() => void retryTokenRefresh()} />
      ) : isPublished ? (
        <HtmlWebView stringHTML={html} />
      ) : (
        <Enquiry email={lot.conditionReportContactEmail ?? EMAIL_STRINGS.DEDUPE_EMAIL} />
      )}
    </NamedCollapsibleBlock>
  );
}

const LogInLink = () => (
  <Touchable
    role="link"
    hitSlop={8}
    onPress={() =>
      void navigateToModal('Login', loginScreenArgs(LoginScreenSource.VIEW_CONDITION_REPORT))
    }
  >
    <AppText color={color.blue60} textDecorationLine="underline">
      {StringConstants.logInToViewConditionReport()}
    </AppText>
  </Touchable>
);

const Enquiry = ({ email }: { email: string }) => (
  <AppText style={{ lineHeight: 20 }}>
    {texts.furtherInformation_string()}
    <AppText
      role="link"
      color={color.blue60}
      textDecorationLine="underline"
      onPress={() => void openUrl(`mailto:${email}`)}
    >
      {email}
    </AppText>
  </AppText>
);
