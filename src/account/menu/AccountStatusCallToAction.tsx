import { StyleSheet, View } from 'react-native';
import type { UserStatus } from '@/api/user';
import { navigateToIdUpload } from '@/bidding/identity/navigateToIdUpload';
import { textsOf } from '@/localisation/translations';
import { navigateToModal } from '@/navigation/commands';
import type { IdentityDocumentStatus } from '@/session/user/userStore';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { getComponentId } from '@/utils';

const texts = textsOf('AccountStatusCallToAction');

type CallToActionProps = { description: string; action: string; onPress: () => void };

/** Says what is missing, and leads there. */
export const CallToAction = ({ description, action, onPress }: CallToActionProps) => (
  <View style={styles.banner}>
    <AppText smallText font="BentonSansMedium" style={styles.description}>
      {description}
    </AppText>
    <Touchable onPress={onPress} hitSlop={10} touchLabel={action}>
      <AppText smallText font="BentonSansMedium" color={color.blue60}>
        {action}
      </AppText>
    </Touchable>
  </View>
);

const nothing = (): string => '';

const documentTexts: Record<
  IdentityDocumentStatus,
  [description: () => string, action: () => string]
> = {
  COMPLETED: [nothing, nothing],
  NOID: [texts.submitId_string, texts.uploadId_string],
  REJECTED: [texts.submitId_string, texts.uploadId_string],
  EXPIRED: [texts.expiredId_string, texts.uploadId_string],
  PENDING: [texts.unableToVerifyId_string, texts.contactUs_string],
};

/** What a client is told about their identity document, and what they can do. */
export function getCTAText(
  idStatus: IdentityDocumentStatus,
): [description: string, action: string] {
  const [description, action] = documentTexts[idStatus];
  return [description(), action()];
}

export function showIdUploadCta(
  hasIdentification: boolean,
  idStatus: IdentityDocumentStatus,
  handleContactUs: () => void,
) {
  if (hasIdentification || idStatus === 'COMPLETED') return null;
  const [description, action] = getCTAText(idStatus);
  const onPress = idStatus === 'PENDING' ? handleContactUs : navigateToIdUpload;
  return <CallToAction description={description} action={action} onPress={onPress} />;
}

type AccountStatusCallToActionProps = {
  status?: UserStatus['status'];
  /** An identity document is on file. */
  hasIdentification: boolean;
  idStatus: IdentityDocumentStatus;
  handleContactUs: () => void;
};

/** Tells clients what the house still needs before they can bid; nothing when it has everything. */
export function AccountStatusCallToAction(props: AccountStatusCallToActionProps) {
  const { status, hasIdentification, idStatus, handleContactUs } = props;
  const documentBanner = () => showIdUploadCta(hasIdentification, idStatus, handleContactUs);
  const registration = {
    isUserLoggedIn: true,
    completeRegistration: true,
    origin: 'my-account',
  };

  if (status?.__typename === 'TransactionalUserStatus') return documentBanner();
  if (status?.__typename === 'BasicUserStatus') {
    return (
      <CallToAction
        description={texts.completeYourProfile_string()}
        action={texts.learnMore_string()}
        onPress={() =>
          void navigateToModal('TransactionalRegistration', {
            ...registration,
            showVerifyAccount: true,
            source: 'MY_ACCOUNT',
            accountMenuComponentId: getComponentId(),
          })
        }
      />
    );
  }
  if (status?.__typename !== 'DowngradedUserStatus') return null;
  if (status.reason === 'NotAllowedToBid') return documentBanner();
  if (status.reason !== 'MissingInformation') return null;
  return (
    <CallToAction
      description={texts.updateYourProfile_string()}
      action={texts.learnMore_string()}
      onPress={() =>
        void navigateToModal('TransactionalRegistration', {
          ...registration,
          showVerifyAccount: false,
        })
      }
    />
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 40,
    marginTop: 16,
    paddingVertical: 4,
    paddingHorizontal: 12,
    borderRadius: 4,
    backgroundColor: color.Turq10,
  },
  description: { flex: 1 },
});
