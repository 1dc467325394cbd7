/*
 * Shows the app's smaller parts with made-up content: icons, fields, timers, pictures, settings
 * rows, web text and loading skeletons. Nothing is asked of the house; each page keeps its own
 * state, and a press shows its effect on the same page. Several parts stand here more than once,
 * in the states that are hard to reach in the app, such as a missing picture or a countdown that
 * has run out.
 */
import { useState } from 'react';
import type { ComponentType } from 'react';
import { View } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { moment } from '@/core/moment';
import { BigSnippetTitle } from '@/ui/BigSnippetTitle';
import { Checkbox } from '@/ui/fields/Checkbox';
import { CollapsibleBlock } from '@/ui/CollapsibleBlock';
import { Contact, ContactText } from '@/ui/Contact';
import { CountDownTimer } from '@/ui/CountDownTimer';
import { HtmlWebView } from '@/ui/webPages/HtmlWebView';
import * as Icons from '@/ui/icons';
import * as iconSet from '@/ui/iconSet';
import { ImageWithPlaceholder } from '@/ui/pictures/ImageWithPlaceholder';
import { Label } from '@/ui/Label';
import { ImageTable } from '@/ui/images';
import { MenuSection } from '@/ui/settings/MenuSection';
import * as SettingsRows from '@/ui/settings/SettingsRows';
import { QuorlensImage } from '@/ui/pictures/QuorlensImage';
import { RadioButton } from '@/ui/fields/RadioButton';
import { SearchInput } from '@/ui/fields/SearchInput';
import {
  AuctionDetailsPlaceholder,
  AuctionsListItemPlaceholder,
  LotDetailPlaceholder,
} from '@/ui/loading/skeletons';
import { TextWebView } from '@/ui/webPages/TextWebView';
import { BodyRegular14 } from '@/ui/typography';

/**
 * The const assertion keeps the values as literals. As plain strings, the direction and wrapping
 * wouldn't fit the style types.
 */
const row = { flexDirection: 'row', flexWrap: 'wrap', gap: 16, alignItems: 'center' } as const;

function IconPage() {
  // Both modules are merged by export name, so for a name that is in both, the one from iconSet is
  // drawn.
  const drawn: Record<string, ComponentType<{ color: string; fill: string }>> = {
    ...Icons,
    ...iconSet,
  };
  // Only ShareIcon is given a fill. The others get an empty object that is cast to satisfy the
  // type, so their own default isn't overridden.
  return (
    <View style={row}>
      {Object.entries(drawn).map(([name, Icon]) => (
        <View key={name} style={{ width: 100, alignItems: 'center' }}>
          <Icon
            color={ColorPalette.grey100}
            {...(name === 'ShareIcon' ? { fill: '#1A1A1A' } : ({} as { fill: string }))}
          />
          <BodyRegular14 style={{ fontSize: 9 }}>{name}</BodyRegular14>
        </View>
      ))}
    </View>
  );
}

const picture = `data:image/svg+xml;utf8,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="300" height="200"><rect width="300" height="200" fill="#23448D"/><circle cx="150" cy="100" r="70" fill="#C29B40"/></svg>',
)}#http://`;

/**
 * The timers start at 3700 seconds, which is 1 hour, 1 minute and 40 seconds, at 75 seconds, and
 * at the present moment, where nothing is left to count. Their dates are computed in each render,
 * so a press or a typed letter hands them later ones.
 */
function Controls() {
  // One value drives both checkboxes and both radio buttons, each pair with one part negated.
  // Pressing any of the four flips them all, so a chosen and an unchosen one stay in view.
  const [isChosen, setChosen] = useState(true);
  const [text, setText] = useState('');
  const toggle = () => setChosen(!isChosen);
  // Just the first search field is tied to the text state; the second is given a fixed value and
  // the third none. Among the pictures, the address on port 1 is meant to fail to load, which
  // brings out how each picture component deals with an error, next to those that got no address
  // at all.
  return (
    <>
      <View style={{ height: 40 }}>
        <SearchInput
          testID="search"
          value={text}
          onChangeText={setText}
          onClear={() => setText('')}
          onCancel={() => setText('')}
          placeholder="Search"
        />
      </View>
      <View style={{ height: 40 }}>
        <SearchInput value="Vases" placeholder="Search" focusedBackgroundColor="#FFFFFF" />
      </View>
      <View style={{ height: 40 }}>
        <SearchInput cancelIsDismiss placeholder="Search" />
      </View>
      <Checkbox selected={isChosen} onPress={toggle} label="Watches and jewellery" />
      <Checkbox selected={!isChosen} onPress={toggle} label="Paintings, drawings and prints" />
      <RadioButton selected={isChosen} onPress={toggle} label="Phone bid" />
      <RadioButton selected={!isChosen} onPress={toggle} label="Absentee bid" />
      <Label labelText="No reserve" textStyles={{ backgroundColor: ColorPalette.green20 }} />
      <Label labelText="Withdrawn" secondaryText="Since this morning" />
      <Contact label="New York:" link="+1 212 555 0100" linkType="Phone" />
      <ContactText text="Our specialists answer from nine to five." />
      <BigSnippetTitle
        title="Recommended for you"
        description="Chosen from what you follow"
        onViewAllPress={toggle}
      />
      <CountDownTimer
        countDownDate={moment().add(3700, 's')}
        label="Lot closes in"
        fontSize={14}
        fallback="Closed"
      />
      <CountDownTimer
        countDownDate={moment().add(75, 's')}
        label="left to bid"
        fontSize={14}
        timerFirstThenLabel
      />
      <CountDownTimer countDownDate={moment()} fallback="Lot is closing" fontSize={14} />
      <CollapsibleBlock title="Provenance">
        <BodyRegular14>Private collection, Reykjavík</BodyRegular14>
      </CollapsibleBlock>
      <CollapsibleBlock
        title="Literature, exhibitions and what else is known of it"
        initiallyCollapsed
        titleColor="#nothing"
      />
      <View style={row}>
        <QuorlensImage imageUrl={picture} width={100} height={100} />
        <QuorlensImage imageUrl={picture} width={100} height={100} resizeMode="cover" />
        <QuorlensImage width={100} height={100} />
        <QuorlensImage imageUrl="http://localhost:1/none.jpg" width={100} height={100} />
        <ImageWithPlaceholder
          imageURI="http://localhost:1/none.jpg"
          alternativeImageURI={picture}
          style={{ width: 100, height: 100 }}
        />
        <ImageWithPlaceholder style={{ width: 100, height: 100 }} />
      </View>
    </>
  );
}

const longTitle = 'A title that is much longer than any phone is wide and is cut at its end';

function Settings() {
  // The rows share this value with the Sound switch, so pressing Currency visibly flips the switch
  // and proves that the press arrived.
  const [isOn, setOn] = useState(true);
  const toggle = () => setOn(!isOn);
  return (
    <MenuSection title="Account Information">
      <SettingsRows.Navigation title="Currency" icon={ImageTable.currencyIcon} onPress={toggle} />
      <SettingsRows.Navigation title={longTitle} onPress={toggle} />
      <SettingsRows.Navigation title="At rest" onPress={toggle} disabled />
      <SettingsRows.Navigation title="Hidden" onPress={toggle} active={false} />
      <SettingsRows.Switch title="Sound" value={isOn} onValueChange={setOn} />
      <SettingsRows.KeyValue title="Version" value="1.0.0" editable={false} />
      <SettingsRows.KeyValue title={longTitle} value="1.0.0" editable />
    </MenuSection>
  );
}

/**
 * The sample mixes italics, a superscript, a web link and a telephone link, so that styling and
 * both kinds of link can be tried in one short text.
 */
const catalogue = `<div class="webview-cataloguing"><p>A silver teapot, <i>London, 1786</i>, the body with bright-cut engraving<sup>1</sup></p><p>See <a href="https://quorlens.example/buy">the sale</a> or <a href="tel:+44">call us</a>.</p></div>`;

/**
 * The checkbox swaps the text for six copies of itself and back. The border marks the height that
 * the web view takes, so one can see whether it follows the text both when it grows and when it
 * shrinks.
 */
function HtmlPage() {
  const [isLong, setLong] = useState(false);
  return (
    <>
      <Checkbox selected={isLong} onPress={() => setLong(!isLong)} label="Longer text" />
      <View style={{ borderWidth: 1 }}>
        <HtmlWebView stringHTML={isLong ? catalogue.repeat(6) : catalogue} />
      </View>
      <View style={{ borderWidth: 1 }}>
        <TextWebView
          stringHTML={`<div class="conditions"><p>Plain text with <a href="#x">a link</a></p></div>`}
        />
      </View>
    </>
  );
}

/**
 * The keys become the names in the address once this table is merged into the gallery's pages. The
 * skeletons are entered directly and so are drawn without props; one that came to need some would
 * want a wrapper like the pages above.
 */
export const partPages: Record<string, ComponentType> = {
  icons: IconPage,
  html: HtmlPage,
  controls: Controls,
  settings: Settings,
  auctionsSkeleton: AuctionsListItemPlaceholder,
  auctionSkeleton: AuctionDetailsPlaceholder,
  lotSkeleton: LotDetailPlaceholder,
};
