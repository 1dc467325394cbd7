import { Image, StyleSheet, View } from 'react-native';
import { isAndroid } from '@/core/devices';
import { StringConstants, versionAvailableFromStore } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { ImageTable } from '@/ui/images';
import { DragHandle } from '@/ui/layers/DragHandle';
import { SwipeableModal } from '@/ui/layers/SwipeableModal';
import { CircularProgressView, ratioOf } from './CircularProgressView';
import { syncStatus } from './codePush';
import {
  CustomDownloadStatus,
  getSyncStatusString,
  progressText,
  type UpdateStatus,
} from './syncStatusText';
import { useUpdateCheck } from './useUpdateCheck';

type Phase = 'checking' | 'failed' | 'upToDate' | 'updating';

const phases: Partial<Record<UpdateStatus, Phase>> = {
  [CustomDownloadStatus.CheckingForUpdate]: 'checking',
  [syncStatus.CHECKING_FOR_UPDATE]: 'checking',
  [CustomDownloadStatus.Error]: 'failed',
  [syncStatus.UNKNOWN_ERROR]: 'failed',
  [syncStatus.UP_TO_DATE]: 'upToDate',
};

const infos: Record<Phase, () => string> = {
  checking: StringConstants.checkingForUpdate,
  failed: StringConstants.pleaseRetryDownloadLater,
  upToDate: StringConstants.appAlreadyUpToDate,
  updating: StringConstants.closingWillNotStopDownload,
};

const busy: (UpdateStatus | undefined)[] = [
  CustomDownloadStatus.CheckingForUpdate,
  syncStatus.CHECKING_FOR_UPDATE,
  syncStatus.DOWNLOADING_PACKAGE,
  syncStatus.SYNC_IN_PROGRESS,
];

type CheckForUpdateModalProps = {
  isModalVisible: boolean;
  setIsModalVisible: (isVisible: boolean) => void;
};

/** Looks for a new version of the app, and installs it when the client wants it. */
export function CheckForUpdateModal({
  isModalVisible,
  setIsModalVisible,
}: CheckForUpdateModalProps) {
  const { status, progress, version, update, install } = useUpdateCheck(isModalVisible);
  const phase = status === undefined ? 'checking' : (phases[status] ?? 'updating');
  const isOffered = status === CustomDownloadStatus.UpdateAvailable;
  const close = () => setIsModalVisible(false);

  const progressLines: Record<Phase, string> = {
    checking: '',
    failed: StringConstants.notifyMeSomethingWentWrong(),
    upToDate: StringConstants.downloadComplete(),
    updating: progress ? progressText(progress) : '',
  };
  const info =
    isOffered && update?.updateAppVersion
      ? versionAvailableFromStore(update.appVersion, isAndroid)
      : infos[phase]();

  return (
    <SwipeableModal
      visible={isModalVisible}
      onRequestClose={close}
      roundedCorners
      hasCloseButtonTopMargin
      closeText={isOffered ? StringConstants.update() : StringConstants.close()}
      customButtonAction={isOffered ? () => void install() : undefined}
      isCloseButtonDisabled={busy.includes(status)}
    >
      <DragHandle />
      <View style={styles.content} aria-live="polite">
        <AppText h3 role="heading">
          {StringConstants.checkForUpdate()}
        </AppText>
        <Indicator phase={phase} progress={ratioOf(progress)} />
        <AppText smallText>{progressLines[phase]}</AppText>
        <AppText font="BentonSansMedium" style={styles.line}>
          {(status !== undefined && getSyncStatusString(status)) || '...'}
        </AppText>
        <AppText smallText style={styles.line}>
          {info}
        </AppText>
        {version !== 'unknown' && <AppText smallText>{version}</AppText>}
      </View>
    </SwipeableModal>
  );
}

function Indicator({ phase, progress }: { phase: Phase; progress: number }) {
  if (phase === 'failed') return <Image source={ImageTable.warning} style={styles.sign} />;
  if (phase === 'upToDate')
    return <Image source={ImageTable.checkMarkCircle} style={styles.sign} />;
  return <CircularProgressView progress={phase === 'checking' ? undefined : progress} />;
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 12, paddingTop: 16 },
  sign: { width: 50, height: 50, resizeMode: 'contain' },
  line: { textAlign: 'center' },
});
