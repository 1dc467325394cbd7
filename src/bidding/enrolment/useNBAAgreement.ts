import { useState } from 'react';
import { GetAgreementsQuery, SetAgreementStatusMutation } from '@/api/enrolment';
import { logException, Section, Severity } from '@/core/errors/errorReporting';
import { configuration } from '@/core/settings/configuration';
import { clientApiContext, runOperation, useOperation } from '@/session/graphqlClient';
import { useFailure } from '@/session/useFailure';

export const NBA_AGREEMENT_ID = configuration.nbaAgreement;

const report = (error: unknown, errorMessage: string) =>
  logException({
    error,
    errorMessage,
    metadata: { level: Severity.Info, tags: { section: Section.Bidding } },
  });

type Agreements = ReturnType<typeof GetAgreementsQuery.parse>;

/** The sale wants the consent and the client has not given it yet. */
function isConsentWanted({ auction }: Agreements): boolean {
  const own = auction?.agreements.filter(({ agreementId }) => agreementId === NBA_AGREEMENT_ID);
  return Boolean(own?.length && !own.some(({ accepted }) => accepted));
}

/** Decides once for a screen whether to ask for the partner's consent, and sends the answer. */
export function useNBAAgreement(auctionId: string, isNBAAgreementChecked: boolean, skip = false) {
  // A stored answer would ask again those who have just agreed.
  const options = { context: clientApiContext, fetchPolicy: 'network-only', skip } as const;
  const answer = useOperation(GetAgreementsQuery, { auctionId }, options);
  const [isWanted, setWanted] = useState<boolean>();
  if (isWanted === undefined && answer.state === 'ready') setWanted(isConsentWanted(answer.data));

  useFailure(answer, (error) => report(error, 'Failed to fetch getAgreements query'));

  return {
    shouldRenderNBAAgreement: isWanted === true,
    /** Nothing is sent that the client was not asked. Nobody has to wait for this. */
    submitNBAAgreement: async (): Promise<void> => {
      if (!isWanted) return;
      const consent = { agreementId: NBA_AGREEMENT_ID, accepted: isNBAAgreementChecked };
      const result = await runOperation(SetAgreementStatusMutation, consent, {
        context: clientApiContext,
      });
      if (!result.ok) report(result.error, 'Failed to set agreement status mutation');
    },
  };
}
