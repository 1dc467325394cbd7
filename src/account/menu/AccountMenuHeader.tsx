import { StyleSheet, View } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { QUORLENS_BUTTON_STYLES, QuorlensButton } from '@/ui/buttons/QuorlensButton';
import { CardHolderIcon } from '@/ui/icons';
import { color } from '@/ui/theme';
import { useSideSpacing } from '@/ui/useSideSpacing';

type AccountMenuHeaderProps = {
  title: string;
  firstName: string;
  lastName: string;
  email: string;
  /** Members of the client programme have a card. */
  isPreferred: boolean;
  onPreferredButtonPress: () => void;
};

/** Who is signed in. It is as high while the house hasn't told yet. */
export const AccountMenuHeader = (props: AccountMenuHeaderProps) => (
  <View style={[styles.header, useSideSpacing().padding]} testID="AccountMenuHeader">
    {props.isPreferred && (
      <AppText smallText font="BentonSansMedium" color={color.gold60}>
        {StringConstants.preferred()}
      </AppText>
    )}
    <AppText h1 role="heading" color={color.white} numberOfLines={1}>
      {[props.title, props.firstName, props.lastName].join(' ').trim() || ' '}
    </AppText>
    <AppText font="BentonSansRegular" color={color.navy30} numberOfLines={1}>
      {props.email || ' '}
    </AppText>
    {props.isPreferred && (
      <View style={styles.button}>
        <QuorlensButton
          title={StringConstants.viewPreferredCard()}
          buttonStyle={QUORLENS_BUTTON_STYLES.GOLD}
          small
          renderIcon={() => <CardHolderIcon />}
          renderIconOnLeft
          onPress={props.onPreferredButtonPress}
        />
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  header: {
    gap: 4,
    paddingTop: 8,
    paddingBottom: 24,
    backgroundColor: color.navy100,
  },
  button: { minWidth: 202, alignSelf: 'flex-start', marginTop: 12 },
});
