import { useState } from 'react';
import type { ImageSourcePropType } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import * as SettingsRows from '@/ui/settings/SettingsRows';
import { CheckForUpdateModal } from '@/updates/CheckForUpdateModal';

export function CheckForUpdateRow({ icon }: { icon?: ImageSourcePropType }) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <SettingsRows.Navigation
        title={StringConstants.checkForUpdate()}
        icon={icon}
        onPress={() => setOpen(true)}
      />
      <CheckForUpdateModal isModalVisible={isOpen} setIsModalVisible={setOpen} />
    </>
  );
}
