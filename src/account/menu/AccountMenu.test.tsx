import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { UserStatus } from '@/api/user';
import { visibleScreen } from '@/core/ports';
import * as commands from '@/navigation/commands';
import * as webPages from '@/navigation/webPages';
import * as alert from '@/platform/alert';
import { startNextSession } from '@/session/sessionCounter';
import * as UserStore from '@/session/user/userStore';
import { initialUser, InternalStore, type IdentityDocumentStatus } from '@/session/user/userStore';
import { promptLogout, sendEmailEnquiry } from './accountActions';
import { AccountStatusCallToAction } from './AccountStatusCallToAction';

const status = (kind: string, reason?: string) =>
  ({ __typename: `${kind}UserStatus`, partyId: '1', reason }) as UserStatus['status'];

const contactHouse = jest.fn();

const nothing = ['', ''] as const;
const contact = ['Please contact us', ''] as const;
const register = ['Learn more', 'TransactionalRegistration'] as const;
const upload = ['Upload ID', 'RefinitivIdUpload'] as const;

test.each<
  [
    string,
    UserStatus['status'] | undefined,
    boolean,
    IdentityDocumentStatus,
    readonly [action: string, opens: string],
  ]
>([
  ['nobody known', undefined, false, 'NOID', nothing],
  ['basic', status('Basic'), true, 'COMPLETED', register],
  ['information missing', status('Downgraded', 'MissingInformation'), false, 'NOID', register],
  ['records unavailable', status('Downgraded', 'CoreUnavailable'), false, 'NOID', nothing],
  ['not allowed', status('Downgraded', 'NotAllowedToBid'), false, 'PENDING', contact],
  ['no document', status('Transactional'), false, 'NOID', upload],
  ['expired', status('Transactional'), false, 'EXPIRED', upload],
  ['on file', status('Transactional'), true, 'REJECTED', nothing],
  ['checked', status('Transactional'), false, 'COMPLETED', nothing],
])(
  'what is missing before bids: %s',
  (_, userStatus, hasIdentification, idStatus, [action, opens]) => {
    const open = jest.spyOn(commands, 'navigateToModal').mockResolvedValue();
    open.mockClear();
    contactHouse.mockClear();
    visibleScreen.fill(() => undefined);
    render(
      <AccountStatusCallToAction
        status={userStatus}
        hasIdentification={hasIdentification}
        idStatus={idStatus}
        handleContactUs={contactHouse}
      />,
    );
    if (!action) return expect(screen.toJSON()).toBeNull();
    fireEvent.press(screen.getByText(action));
    if (opens) expect(open.mock.lastCall?.[0]).toBe(opens);
    else expect(contactHouse).toHaveBeenCalled();
  },
);

test('an e-mail tells the house who writes, whatever their name holds', async () => {
  const open = jest.spyOn(webPages, 'openUrl').mockResolvedValue();
  const names = { title: 'Ms', fullName: 'Ada & Sons #1', email: 'ada@quorlen.example' };
  InternalStore.update({ ...initialUser, profile: { ...initialUser.profile, ...names } });
  const subject = () => new URL(open.mock.lastCall![0]).searchParams.get('subject');
  sendEmailEnquiry();
  await waitFor(() => expect(subject()).toBe('Enquiry | Ms Ada & Sons #1 (ada@quorlen.example)'));
  InternalStore.update(initialUser);
  sendEmailEnquiry();
  expect(subject()).toBe('Enquiry');
});

test('a late yes to signing out is none of the next client’s', () => {
  const asked = jest.spyOn(alert, 'showAlert').mockReturnValue();
  const signOut = jest.spyOn(UserStore, 'logout').mockResolvedValue();
  const sayYes = () => asked.mock.lastCall?.[2]?.[1]?.onPress?.();
  promptLogout();
  startNextSession();
  sayYes();
  expect(signOut).not.toHaveBeenCalled();
  promptLogout();
  sayYes();
  expect(signOut).toHaveBeenCalledTimes(1);
});
