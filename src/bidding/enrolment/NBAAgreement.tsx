/*
 * Offers an optional consent as a checkbox row, whose sentence contains links to the partner's
 * privacy policy and terms of use; the checked state belongs to the parent, which is told of a tap
 * through onNBAAgreementCheck.
 */
import { configuration } from '@/core/settings/configuration';
import { textsOf } from '@/localisation/translations';
import { openUrl } from '@/navigation/webPages';
import { AgreementLink, AgreementRow } from './AgreementRow';

const texts = textsOf('NBAAgreement');

/**
 * Both addresses are put together once, when the module loads, so a later change of nbaSite would
 * not reach them.
 */
export const privacyPolicyUrl = `${configuration.nbaSite}/privacy-policy`;
const termsOfUseNBAUrl = `${configuration.nbaSite}/termsofuse`;

type Props = { onNBAAgreementCheck: () => void; isNBAAgreementChecked: boolean };

/** Whether the client's contacts and bids may be shared with a partner. Nobody has to agree. */
export const NBAAgreement = ({ onNBAAgreementCheck, isNBAAgreementChecked }: Props) => (
  <AgreementRow
    onCheck={onNBAAgreementCheck}
    isChecked={isNBAAgreementChecked}
    label={texts.pleaseShareNBA()}
  >
    {`${texts.pleaseShareNBA()} `}
    <AgreementLink text={texts.privacyPolicyNBA()} onPress={() => void openUrl(privacyPolicyUrl)} />
    {` ${texts.andNBA()} `}
    <AgreementLink text={texts.termsOfUseNBA()} onPress={() => void openUrl(termsOfUseNBAUrl)} />
  </AgreementRow>
);
