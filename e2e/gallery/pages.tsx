/*
 * Gathers the gallery's pages into one table, keyed by the name that the address's hash carries.
 * The pages for texts, buttons and pictures are built here, mostly by walking through the tables
 * and exports that the app itself uses, so a new style or picture turns up without a change here.
 * Pages for layers, parts and tabs come from their own modules and are merged in at the end.
 */
import type { ComponentType, ReactNode } from 'react';
import { Image, View } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { AppText } from '@/ui/AppText';
import { BackArrowIcon } from '@/ui/BackArrowIcon';
import { Button } from '@/ui/buttons/Button';
import { DotsLoader } from '@/ui/loading/DotsLoader';
import { ImageAssets, images, ImageTable } from '@/ui/images';
import { PrimaryButton, TertiaryButton } from '@/ui/buttons/PressableButton';
import { QuorlensActivityIndicator } from '@/ui/loading/QuorlensActivityIndicator';
import { QUORLENS_BUTTON_STYLES, QuorlensButton } from '@/ui/buttons/QuorlensButton';
import { SpinnerIcon } from '@/ui/loading/SpinnerIcon';
import { TextButton } from '@/ui/buttons/TextButton';
import * as Typography from '@/ui/typography';
import { layerPages } from './layers';
import { partPages } from './parts';
import { tabPages } from './tabs';

/**
 * Children wrap onto the next line instead of shrinking, so the same row serves a phone and a
 * tablet.
 */
const Row = ({ children }: { children: ReactNode }) => (
  <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 12, alignItems: 'center' }}>
    {children}
  </View>
);

const Dark = ({ children }: { children: ReactNode }) => (
  <View style={{ backgroundColor: ColorPalette.grey80, padding: 8, gap: 8 }}>{children}</View>
);

/**
 * The style table is taken out because the rest is drawn as components. Any other export of that
 * module that isn't a component would break the texts page.
 */
const { typographyStyles, ...typography } = Typography;

/**
 * Each typography component writes its own export name, so a wrong style can be traced at once.
 * The body line holds accented letters, a currency sign and digits, where a font that lacks them
 * would show.
 */
function Texts() {
  return (
    <>
      <AppText h1>Heading one</AppText>
      <AppText h2>Heading two</AppText>
      <AppText h3 font="MercuryDisplaySemiBold">
        Heading three, semibold
      </AppText>
      <AppText h4>Heading four</AppText>
      <AppText>Body text of the house, þæöð éèç £1,250,000</AppText>
      <AppText smallText>Small text</AppText>
      <AppText xSmallText>Extra small text</AppText>
      {Object.entries(typography).map(([name, Style]) => (
        <Style key={name}>{name} – Place a bid 1,250</Style>
      ))}
    </>
  );
}

/**
 * Every button style is drawn in four states: plain, disabled, loading and with dots. Each stands
 * in a box 160 wide, so at a phone's 390, less 32 of page padding and 16 of the dark box, 342
 * remain: two buttons and their gap take 332, and the others wrap to the next line. The three
 * sizes further down are compared across the other button components.
 */
function Buttons() {
  return (
    <>
      {Object.values(QUORLENS_BUTTON_STYLES).map((buttonStyle) => (
        <Dark key={buttonStyle}>
          <Row>
            {[{}, { disabled: true }, { loading: true }, { dots: true }].map((state, index) => (
              <View key={index} style={{ width: 160 }}>
                <QuorlensButton title={buttonStyle} buttonStyle={buttonStyle} {...state} />
              </View>
            ))}
          </Row>
        </Dark>
      ))}
      <QuorlensButton
        title="Next"
        small
        buttonStyle="primary"
        renderIcon={() => <SpinnerIcon color="white" />}
      />
      <QuorlensButton title="Back" renderIconOnLeft renderIcon={() => <BackArrowIcon />} />
      {(['small', 'regular', 'large'] as const).map((size) => (
        <Row key={size}>
          <PrimaryButton label="Primary" size={size} />
          <PrimaryButton label="Loading" size={size} loading />
          <TertiaryButton label="Tertiary" size={size} />
          <TertiaryButton size={size} icon={<BackArrowIcon />} />
          <Button title="Plain" size={size} />
          <Button title="Off" size={size} disabled />
          <Button title="Secondary" size={size} variant="secondary" />
          <Button title="Tetriary" size={size} variant="tetriary" />
        </Row>
      ))}
      <View style={{ width: 200 }}>
        <PrimaryButton label="Label" icon={<SpinnerIcon color="white" />} iconPlacement="right" />
      </View>
      <TextButton text="Learn More" />
      <DotsLoader />
      <DotsLoader size={8} />
      <Row>
        <SpinnerIcon />
        <View style={{ width: 80, height: 80 }}>
          <QuorlensActivityIndicator />
        </View>
      </Row>
    </>
  );
}

/**
 * Entries that are booleans are skipped, since they are no picture source. The first two tables
 * are drawn without a style, so the size comes from the source, and the grey behind shows the
 * bounds of each. The pictures of the last table are all set to 160 by 260.
 */
function Pictures() {
  return (
    <>
      {[images, ImageTable].map((table, index) => (
        <Row key={index}>
          {Object.entries(table).map(([name, source]) =>
            typeof source === 'boolean' ? null : (
              <View key={name} style={{ backgroundColor: ColorPalette.grey50 }}>
                <Image source={source} accessibilityLabel={name} />
              </View>
            ),
          )}
        </Row>
      ))}
      <Row>
        {Object.entries(ImageAssets).map(([name, source]) => (
          <Image key={name} source={source} style={{ width: 160, height: 260 }} />
        ))}
      </Row>
    </>
  );
}

/**
 * Where two tables share a name the later one wins without a warning, so a new page needs a name
 * that none of them uses.
 */
export const pages: Record<string, ComponentType> = {
  ...layerPages,
  ...partPages,
  ...tabPages,
  texts: Texts,
  buttons: Buttons,
  pictures: Pictures,
};
