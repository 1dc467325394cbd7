import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { followOriginFromJs } from '@/analytics/labels';
import { useAtRest } from '@/core/scrollRest';
import type { SaveableTypes } from '@/core/vocabulary/apiEnums';
import { StringConstants } from '@/localisation/stringConstants';
import { Touchable } from '@/ui/Touchable';
import { HeartPicture } from './HeartPicture';
import { wasSaved, type SavableItem } from './saves';
import { useQuickSave } from './useQuickSave';

type Placement = {
  size: number;
  /** Pulls the heart towards the corner. */
  adjustment: number;
  hitSlop: number;
  /** From the corner of the card that the heart lies on. */
  absoluteButton?: { right: number; top: number };
};

/** Sizes and places of the heart. */
const VARIANT_CONFIG = {
  SMALL: { size: 35, adjustment: 10, hitSlop: 11, absoluteButton: { right: 7, top: 7 } },
  MEDIUM: { size: 48, adjustment: 0, hitSlop: 0, absoluteButton: { right: 14, top: 0 } },
  DEFAULT_FEED: { size: 48, adjustment: 0, hitSlop: 0, absoluteButton: { right: 10, top: 0 } },
  DEFAULT: { size: 44, adjustment: 15, hitSlop: 0, absoluteButton: { right: 18, top: 20 } },
  LARGE: { size: 48, adjustment: 0, hitSlop: 0, absoluteButton: { right: 20, top: 4 } },
  TOPBAR: { size: 44, adjustment: 0, hitSlop: 4 },
} satisfies Record<string, Placement>;
type QuickSaveVariant = keyof typeof VARIANT_CONFIG;

const typesByText: Partial<Record<string, SaveableTypes>> = {
  auction: 'Auction',
  retail: 'RetailItem',
  retailitem: 'RetailItem',
};

type QuickSaveButtonProps = {
  itemId: string;
  /** What the item is called, for those who cannot see on what the heart lies. */
  title: string | undefined;
  /** "Auction", "RetailItem", or anything else for a lot. */
  saveableType: string;
  variant?: QuickSaveVariant;
  useBlackWhiteHeart?: boolean;
  /** Where the client saves it, by the name that analytics has for the place. */
  origin?: string;
  onToggleSave?: (isSaved: boolean) => void;
  style?: StyleProp<ViewStyle>;
};

/** The heart that saves an item, and takes it back. */
export function QuickSaveButton(props: QuickSaveButtonProps) {
  const { size, adjustment } = VARIANT_CONFIG[props.variant ?? 'DEFAULT'];
  const item: SavableItem = {
    id: props.itemId,
    saveableType: typesByText[props.saveableType.toLowerCase()] ?? 'Lot',
  };
  return (
    <View
      style={[
        { width: size, height: size, marginTop: -adjustment, marginRight: -adjustment },
        props.style,
      ]}
    >
      {useAtRest(props.itemId) ? (
        <PressableHeart {...props} item={item} size={size} />
      ) : (
        <HeartPicture
          size={size}
          isFilled={wasSaved(item)}
          isBlackWhite={props.useBlackWhiteHeart}
        />
      )}
    </View>
  );
}

function PressableHeart(props: QuickSaveButtonProps & { item: SavableItem; size: number }) {
  const { item, title, variant = 'DEFAULT', origin = '', onToggleSave } = props;
  const {
    isSaved = false,
    isChanging,
    toggleSave,
  } = useQuickSave({ ...item, origin: followOriginFromJs(origin) });
  return (
    <Touchable
      accessibilityLabel={[StringConstants.save(), title].filter(Boolean).join(': ')}
      accessibilityState={{ selected: isSaved }}
      hitSlop={VARIANT_CONFIG[variant].hitSlop}
      pressedStyle={undefined}
      onPress={() => {
        toggleSave();
        onToggleSave?.(!isSaved);
      }}
    >
      <HeartPicture
        size={props.size}
        isFilled={isSaved}
        isMoving={isChanging}
        isBlackWhite={props.useBlackWhiteHeart}
      />
    </Touchable>
  );
}

/** Lays the heart over the upper right corner of a card. */
export function QuickSaveContainer({
  children,
  style,
  ...props
}: QuickSaveButtonProps & { variant?: Exclude<QuickSaveVariant, 'TOPBAR'>; children?: ReactNode }) {
  const { absoluteButton } = VARIANT_CONFIG[props.variant ?? 'DEFAULT'];
  return (
    <View style={style}>
      <QuickSaveButton {...props} style={[styles.corner, absoluteButton]} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ corner: { position: 'absolute', zIndex: 10 } });
