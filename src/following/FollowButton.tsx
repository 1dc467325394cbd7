import type { StyleProp, ViewStyle } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { Button } from '@/ui/buttons/Button';

type FollowButtonProps = {
  /** What it follows. */
  name: string;
  following: boolean;
  onFollow: () => void;
  size?: 'small' | 'regular';
  style?: StyleProp<ViewStyle>;
};

/** Follows a topic, and no longer does. It changes nothing by itself. */
export function FollowButton({ name, following, onFollow, size, style }: FollowButtonProps) {
  const label = following ? StringConstants.unfollowButton() : StringConstants.followButton();
  return (
    <Button
      title={label}
      accessibilityLabel={`${label}: ${name}`}
      variant={following ? 'primary' : 'secondary'}
      size={size}
      style={[{ paddingHorizontal: 4 }, style]}
      onPress={onFollow}
    />
  );
}
