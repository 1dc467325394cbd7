import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { logException, Section, Severity } from '@/core/errors/errorReporting';
import { extractBundleVersion, getCodePushMetaData } from '@/core/updateMetadata';
import * as CodePush from './codePush';
import type { DownloadProgress } from './downloadUpdate';
import { showStoreAlert } from './storeAlert';
import { CustomDownloadStatus, type UpdateStatus } from './syncStatusText';

/** What the check for an update knows; each opening looks again, unless an update is being installed. */
export function useUpdateCheck(isOpen: boolean) {
  const [status, setStatus] = useState<UpdateStatus>();
  const [progress, setProgress] = useState<DownloadProgress>();
  const [version, setVersion] = useState<string>();
  const [update, setUpdate] = useState<CodePush.RemoteUpdate>();
  const isInstalling = useRef(false);

  const offer = (found: CodePush.RemoteUpdate) => {
    setUpdate(found);
    setStatus(CustomDownloadStatus.UpdateAvailable);
  };

  const fail = (error: unknown) => {
    setStatus(CustomDownloadStatus.Error);
    logException({
      error,
      errorMessage: 'Failed to update Codepush',
      metadata: { level: Severity.Error, tags: { section: Section.Codepush } },
    });
  };

  const look = useEffectEvent(async (isCurrent: () => boolean) => {
    try {
      setProgress(undefined);
      setVersion(extractBundleVersion(await getCodePushMetaData()));
      setStatus(CustomDownloadStatus.CheckingForUpdate);
      const found = await CodePush.checkForUpdate();
      if (!isCurrent()) return;
      if (found) offer(found);
      else setStatus(CodePush.syncStatus.UP_TO_DATE);
    } catch (error) {
      if (isCurrent()) fail(error);
    }
  });

  useEffect(() => {
    if (!isOpen || isInstalling.current) return;
    let isCurrent = true;
    void look(() => isCurrent);
    return () => {
      isCurrent = false;
    };
  }, [isOpen]);

  /** Goes on when the dialog is closed, and ends with a restart of the app. */
  const install = async () => {
    isInstalling.current = true;
    setProgress(undefined);
    setStatus(CustomDownloadStatus.CheckingForUpdate);
    try {
      await CodePush.codePushSync(
        { installMode: CodePush.installMode.IMMEDIATE },
        {
          onStatus: setStatus,
          onProgress: setProgress,
          onNativeVersionMismatch: (found) => {
            offer(found);
            showStoreAlert(found);
          },
        },
      );
    } catch (error) {
      fail(error);
    } finally {
      isInstalling.current = false;
    }
  };

  return { status, progress, version, update, install };
}
