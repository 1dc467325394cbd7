import { ring } from '../../src/ui/drawings';
import { initial, lettered, preferred, wordMark } from './lettering';
import { ink, line, onDisc, stroked, trimmed } from './svg';
import type { Art } from './svg';

/** The house's name across the picture, standing on its middle line. */
const logo = (width: number, height: number, color: string): Art => ({
  width,
  height,
  body: lettered(
    wordMark,
    width * 0.01,
    (height - (wordMark.height * width * 0.98) / wordMark.width) / 2 + height * 0.06,
    width * 0.98,
    color,
  ),
});

const preferredLogo: Art = {
  width: 159,
  height: 30,
  body:
    lettered(wordMark, 14, 1, 131, ink.black) +
    lettered(preferred, 47, 23, 65, ink.black) +
    stroked('M14 26h27M118 26h27', ink.black, 0.5),
};

const checkBox = (border: string, ticked = false, opacity = 1): Art => ({
  width: 24,
  height: 24,
  body: ticked
    ? `<rect x="2" y="2" width="20" height="20" rx="2" fill="${ink.black}"/>${stroked('M6.5 12.5l3.75 4L17.5 7.5', ink.white)}`
    : `<rect x="2.5" y="2.5" width="19" height="19" rx="1.5" fill="${ink.white}" stroke="${border}" opacity="${opacity}"/>`,
});

const radioButton = (chosen: boolean): Art => ({
  width: 20,
  height: 20,
  body: chosen
    ? `<circle cx="10" cy="10" r="10" fill="${ink.black}"/><circle cx="10" cy="10" r="5" fill="${ink.white}"/>`
    : `<circle cx="10" cy="10" r="9.5" fill="${ink.white}" stroke="${ink.faint}"/>`,
});

const arrow = 'M1 8h14.500M9.5 2l6 6-6 6';
const pointer = 'M1 1l6 7-6 7';
const backPointer = 'M9.5 2L2 10l7.5 8';

const filled = (width: number, height: number, body: string): Art => ({ width, height, body });

const spinner = Array.from({ length: 12 }, (_, index) => {
  const angle = (index * Math.PI) / 6;
  const at = (radius: number) =>
    `${16 + radius * Math.sin(angle)} ${16 - radius * Math.cos(angle)}`;
  return `<path d="M${at(8)}L${at(13)}" stroke="${ink.grey}" stroke-width="2" stroke-linecap="round" opacity="${(index + 1) / 12}"/>`;
}).join('');

const winningPaddle = filled(
  20,
  24,
  `<g transform="translate(-2 0)">${stroked(ring(12, 9, 7), ink.white, 1.5, 'none')}${stroked('M10.75 16v6.250h2.500V16M9 9.250l2.25 2.250L15.25 7', ink.white)}</g>`,
);

const initialOn = (size: number, letterWidth: number, ground?: string): Art => {
  const scale = letterWidth / initial.width;
  const [x, y] = [(size - letterWidth) / 2, (size - initial.height * scale) / 2];
  return {
    width: size,
    height: size,
    body:
      (ground ? `<rect width="${size}" height="${size}" fill="${ground}"/>` : '') +
      lettered(initial, x, y, letterWidth, ink.white),
  };
};

/** How the device and the browser show the app. Android cuts a shape of its own out of the middle. */
export const appIcons: Record<string, Art> = {
  icon: initialOn(1024, 560, ink.black),
  'icon-foreground': initialOn(1024, 380),
  // Android shows the shape alone, in a colour of its own.
  'icon-notification': initialOn(96, 62),
  favicon: initialOn(96, 66, ink.black),
};

/** Every small picture of the app, by its file's name. */
export const icons: Record<string, Art> = {
  absentee_bidding_icon: onDisc('personChecked', 40, ink.mist, ink.navy),
  adjust_black: line('sliders', ink.black),
  android_close_icon: line('cross', ink.navy),
  ar_lot_detail: filled(
    54,
    29,
    stroked(
      'M1 8V3a2 2 0 0 1 2-2h6M45 1h6a2 2 0 0 1 2 2v5M53 21v5a2 2 0 0 1-2 2h-6M9 28H3a2 2 0 0 1-2-2v-5M27 5l9 4.500v10L27 24l-9-4.500v-10zM18 9.500l9 4.5 9-4.500M27 14v10',
      ink.navy,
    ),
  ),
  arrowLeft: trimmed(18, 12, 'M17 6H1.500M6.5 1l-5 5 5 5', ink.charcoal),
  arrowRight: trimmed(18, 12, 'M1 6h15.500M11.5 1l5 5-5 5', ink.charcoal),
  article_icon_medium: onDisc('page', 60, '#00253ECC', ink.white),
  article_icon_small: line('page', ink.white, { width: 16 }),
  article_icon_small_navy: line('page', ink.navy, { width: 16 }),
  attention: line('exclamation', ink.red),
  auction_icon: line('gavel', ink.navy),
  audio_icon: line('headset', ink.navy),
  bidCheckmark: filled(
    106,
    106,
    `<circle cx="53" cy="53" r="52" fill="#EDF5ED"/><circle cx="53" cy="53" r="38" fill="${ink.green}"/>${stroked('M37 54.500l11 11L70 42.5', ink.white, 4)}`,
  ),
  black_rectangle: filled(24, 4, `<rect width="24" height="4" fill="${ink.black}"/>`),
  blue_arrow_android: trimmed(17, 16, arrow, ink.blue),
  blue_arrow_ios: trimmed(8, 16, pointer, ink.blue),
  burger_menu: line('burger', ink.navy),
  calendar_icon_blue: line('calendar', ink.blue),
  caption_close_icon: line('cross', ink.white),
  caption_icon: line('caption', ink.white),
  cell_phone: line('cellPhone', ink.navy),
  check_image: onDisc('check', 24, ink.navy, ink.white),
  check_mark_circle: line('checkCircle', ink.green),
  check_mark_green: line('check', ink.green),
  check_mark_icon: line('check', ink.navy),
  checkbox_checked: checkBox(ink.black, true),
  checkbox_clear: checkBox(ink.faint),
  checkbox_empty: checkBox(ink.grey),
  checked_radio_button: radioButton(true),
  chevron_closed: line('chevronRight', ink.charcoal, { width: 16 }),
  chevron_down: line('chevronDown', ink.charcoal, { width: 16 }),
  chevron_down_white: line('chevronDown', ink.white, { width: 16 }),
  chevron_open: line('chevronDown', ink.charcoal, { width: 16 }),
  chevron_up: line('chevronUp', ink.charcoal, { width: 16 }),
  chevron_up_white: line('chevronUp', ink.white, { width: 16 }),
  clear_search: onDisc('cross', 18, ink.grey, ink.white),
  'close-x-small': line('cross', ink.charcoal, { width: 16 }),
  close: line('cross', ink.black),
  closeError: line('cross', ink.white, { width: 28 }),
  closeX: line('cross', ink.navy),
  close_button_blue: line('cross', ink.blue),
  currency_icon: line('coin', ink.navy),
  delete_history_icon: line('clockCrossed', ink.grey),
  doubleArrow: trimmed(7, 12, 'M1 4l2.5-3L6 4M1 8l2.5 3L6 8', ink.charcoal, 1.25),
  down_arrow_android: line('chevronDown', ink.navy),
  down_arrow_ios: line('chevronDown', ink.navy, { width: 16 }),
  download_icon: line('download', ink.navy),
  email_icon: line('envelope', ink.navy),
  email_icon_white: line('envelope', ink.white),
  empty_checkbox: checkBox(ink.navy),
  empty_checkbox_fade: checkBox(ink.navy, false, 0.4),
  empty_radio_button: radioButton(false),
  envelope: line('envelope', ink.navy, { width: 48, stroke: 1 }),
  exhibit_icon: line('painting', ink.navy),
  gavel: line('gavel', ink.grey),
  gavel_large: line('gavel', ink.navy, { width: 64, stroke: 1 }),
  gavel_selected: line('gavel', ink.navy, { solid: true }),
  help_question_mark: line('question', ink.navy),
  home_tab_icon: line('home', ink.navy),
  icon_gavel: line('gavel', ink.navy),
  icon_phone: line('cellPhone', ink.navy),
  info_icon: line('info', ink.navy),
  language_line: line('globe', ink.navy),
  live_icon: line('live', ink.red, { width: 16 }),
  live_icon_large: line('live', ink.red, { width: 32 }),
  loading_spinner: filled(32, 32, spinner),
  location: line('pin', ink.navy),
  lock_line: line('lock', ink.navy),
  logo: logo(202, 42, ink.black),
  logo_small: filled(24, 30, lettered(initial, 1, 1, 22, ink.black)),
  logo_white: logo(202, 42, ink.white),
  lot_category_arrow: trimmed(8, 16, pointer, ink.grey),
  lot_icon: line('lot', ink.navy),
  lots: line('lot', ink.grey),
  lots_selected: line('lot', ink.navy, { solid: true }),
  mobile_phone_white: line('cellPhone', ink.white),
  more_android: line('moreDown', ink.navy, { solid: true }),
  more_ios: line('moreAcross', ink.navy, { solid: true }),
  next_arrow_android: trimmed(17, 16, arrow, ink.navy),
  next_arrow_inactive: trimmed(12, 20, 'M2.5 2l7.5 8-7.5 8', ink.faint),
  next_arrow_ios: trimmed(8, 16, pointer, ink.navy),
  next_lot_arrow: line('chevronRight', ink.navy),
  notifications_bell: line('bell', ink.navy),
  online_icon: line('laptop', ink.navy),
  overview_icon: line('page', ink.navy),
  paddle_icon: line('paddle', ink.navy),
  password_lock: line('lock', ink.grey),
  person: line('person', ink.navy),
  phone_icon: line('handset', ink.navy),
  phone_museum: filled(
    160,
    160,
    `<circle cx="80" cy="80" r="80" fill="${ink.mist}"/>` +
      `<rect x="49" y="18" width="62" height="124" rx="9" fill="${ink.white}" stroke="${ink.navy}" stroke-width="2"/>` +
      stroked('M73 26h14', ink.navy, 2) +
      stroked(
        'M57 68l23-16 23 16zM59 110h42M57 117h46M62 74v30M74 74v30M86 74v30M98 74v30',
        ink.navy,
        2,
      ),
  ),
  preferred_logo: preferredLogo,
  previous_arrow: trimmed(12, 20, backPointer, ink.navy),
  previous_arrow_inactive: trimmed(12, 20, backPointer, ink.faint),
  previous_lot_arrow: line('chevronLeft', ink.navy),
  qr_icon_white: line('code', ink.white),
  rotateArrows: line('turnBoth', ink.grey, { width: 20 }),
  rotate_blue: line('turn', ink.blue),
  rotate_white: line('turn', ink.white),
  search_article_icon: line('page', ink.grey),
  search_filter_icon: line('sliders', ink.navy),
  search_history_icon: line('clock', ink.grey),
  search_ios: line('search', ink.navy),
  search_list: line('list', ink.navy),
  search_slideshow_icon: line('frames', ink.grey),
  search_three_tiles: line('threeTiles', ink.navy),
  search_two_tiles: line('twoTiles', ink.navy),
  search_video_icon: line('film', ink.grey),
  separator: filled(1, 16, `<rect width="1" height="16" fill="${ink.faint}"/>`),
  settings: line('gear', ink.navy),
  share_android: line('shareNodes', ink.navy),
  share_ios: line('shareUp', ink.navy),
  slideshow_icon_medium: onDisc('frames', 60, '#00253ECC', ink.white),
  slideshow_icon_small: line('frames', ink.white, { width: 16 }),
  slideshow_icon_small_navy: line('frames', ink.navy, { width: 16 }),
  sound_off: line('soundOff', ink.white),
  splash_logo: logo(240, 50, ink.white),
  'streaming-audio-off': line('soundOff', ink.navy),
  'streaming-audio-on': line('sound', ink.navy),
  'streaming-video-off': line('filmCameraOff', ink.navy),
  'streaming-video-on': line('filmCamera', ink.navy),
  take_a_picture: line('camera', ink.navy),
  telephone: line('deskPhone', ink.navy),
  triangle_warning: line('triangle', ink.orange),
  user_icon: line('person', ink.navy),
  user_line_navy: line('person', ink.navy),
  user_registration: line('personChecked', ink.navy),
  video_icon_medium: onDisc('film', 60, '#00253ECC', ink.white),
  video_icon_small: line('film', ink.white, { width: 16 }),
  video_icon_small_navy: line('film', ink.navy, { width: 16 }),
  volume_up: line('sound', ink.white),
  warning: trimmed(20, 18, 'M10 1.500L19 17H1zM10 7v4.500M10 14.250h.01', ink.orange),
  watch_eye: line('eye', ink.navy),
  whiteCheckmark: trimmed(24, 18, 'M2 9.500L9 16.5 22 1.5', ink.white, 2),
  white_arrow_android: trimmed(17, 16, arrow, ink.white),
  white_arrow_ios: trimmed(8, 16, pointer, ink.white),
  winningPaddle,
  x_check_marker: onDisc('cross', 24, ink.red, ink.white),

  // The four tabs at the foot of the app
  tab_bar_icon_home: line('home', ink.charcoal),
  tab_bar_icon_gavel: line('gavel', ink.charcoal),
  tab_bar_icon_search: line('search', ink.charcoal),
  tab_bar_icon_heart: line('heart', ink.charcoal),
};
