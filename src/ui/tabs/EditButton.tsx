import { Text } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { StringConstants } from '@/localisation/stringConstants';
import { fontFamily, largestScale } from '../theme';
import { Touchable } from '../Touchable';

export type EditButtonProps = {
  onRightButtonPress?: () => void;
  screenIndex?: number;
  authState?: string;
  isFollowingEmpty?: boolean;
};

/** Only what a signed-in client follows can be edited, on the third tab. */
export function EditButton(props: EditButtonProps) {
  const { onRightButtonPress, screenIndex, authState, isFollowingEmpty = false } = props;
  if (!onRightButtonPress || screenIndex !== 2) return null;
  if (authState === 'unauthenticated' || isFollowingEmpty) return null;
  return (
    <Touchable onPress={onRightButtonPress}>
      <Text maxFontSizeMultiplier={largestScale} style={style}>
        {StringConstants.collectionsManage()}
      </Text>
    </Touchable>
  );
}

const style = {
  fontFamily: fontFamily.bentonSansMedium,
  fontSize: 15,
  lineHeight: 24,
  color: ColorPalette.black,
};
