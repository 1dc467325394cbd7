import { idUploadClicked } from '@/analytics/screenAnalytics';
import { navigateToModal } from '@/navigation/commands';

/** Opens the upload of an identity document from anywhere on the way to a bid. */
export function navigateToIdUpload(): void {
  idUploadClicked();
  void navigateToModal('RefinitivIdUpload');
}
