import { StyleSheet, View } from 'react-native';
import { LoginScreenSource } from '@/analytics/enums';
import { ColorPalette } from '@/core/colors';
import { StringConstants } from '@/localisation/stringConstants';
import { logInToOnboarding } from '@/login/onboarding';
import { Button } from '@/ui/buttons/Button';
import { face, fontFamily } from '@/ui/theme';
import { BodyRegular15, HeadlineBold24 } from '@/ui/typography';

const {
  collectionsNotLoggedInDescriptionOnePartOne: please,
  collectionsNotLoggedInDescriptionOnePartTwo: logIn,
  collectionsNotLoggedInDescriptionOnePartThree: toAccess,
} = StringConstants;

/** What a visitor could keep here, and the ways in. */
export function FavouritesScreenNotLoggedIn({ componentId }: { componentId: string }) {
  const source = LoginScreenSource.COLLECTIONS_EMPTY_STATE;
  return (
    <View testID="FavouritesScreenNotLoggedIn" style={styles.screen}>
      <HeadlineBold24 role="heading" style={styles.title}>
        {StringConstants.collectionsTitle()}
      </HeadlineBold24>
      <BodyRegular15 style={styles.text}>
        {StringConstants.collectionsNotLoggedInDescriptionOne()}
      </BodyRegular15>
      <BodyRegular15 style={styles.text}>
        {`${please()} `}
        <BodyRegular15 style={styles.bold}>{`${logIn()} `}</BodyRegular15>
        {toAccess()}
      </BodyRegular15>
      <Button
        title={StringConstants.collectionsNotLoggedLogin()}
        onPress={() => logInToOnboarding({ source, componentId })}
      />
      <Button
        title={StringConstants.collectionsNotLoggedSignUp()}
        variant="secondary"
        onPress={() => logInToOnboarding({ source, componentId, signup: true })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, gap: 16, paddingHorizontal: 24 },
  // Where the signed-in client finds it, too.
  title: { height: 112, paddingTop: 29 },
  text: { lineHeight: 22, color: ColorPalette.grey80 },
  bold: { ...face(fontFamily.bentonSansBold), color: ColorPalette.black },
});
