import { pageAsset } from './pageAssets';

/** The font-face rule of one of the app's faces, for pages of HTML. */
export function generateAssetFontCss({ fontFileName }: { fontFileName: string }): string {
  const address = pageAsset(fontFileName);
  const sources = [`local("${fontFileName}")`, ...(address ? [`url("${address}")`] : [])];
  return `@font-face { font-family: "${fontFileName}"; src: ${sources.join(', ')}; }`;
}

const faces = [
  'BentonSans-Bold',
  'BentonSans-Book',
  'BentonSans-Medium',
  'BentonSans-Regular',
  'BentonSansComp-Regular',
  'MercuryDisplay-Italic',
  'MercuryDisplay-Roman',
  'MercuryDisplay-Semibold',
  'Muli-Bold',
  'Muli-ExtraBold',
  'Muli-Regular',
  'Muli-SemiBold',
  'Roboto-Light',
];

const only = (condition: boolean, rules: string) => (condition ? rules : '');

/** The style of the house's texts. The classes are those that its servers and the app's callers set. */
export const pageStyle = (isTablet: boolean): string => `
${faces.map((fontFileName) => generateAssetFontCss({ fontFileName })).join(' ')}
html, body { font-family: BentonSans-Regular; font-size: 14px; margin: 0; padding: 0; }
p { font-family: BentonSans-Regular; margin: 12px 0 0; padding: 0; }
a { font-family: BentonSans-Bold; color: #003B7A; text-decoration: none; outline: none; }
i, em { font-weight: 300; font-style: italic; }
.slideshow-caption a { color: #b29041; text-decoration: none; font-family: BentonSans-Bold; outline: none; }
img { max-height: 100%; width: 100vw; object-fit: cover; }
sub, sup { font-size: 75%; }
sub { vertical-align: sub; }
sup { vertical-align: super; }
.webview-cataloguing p { font-family: MercuryDisplay-Roman !important; font-size: 16px !important; line-height: 20px !important; }
:is(.webview-text, .article-paragraph) :is(p, h3) { font-family: MercuryDisplay-Roman !important; font-size: 16px !important; line-height: 30px !important; ${only(!isTablet, 'margin: 17px 16px 0 16px;')} }
:is(.webview-text, .article-paragraph) a { font-family: MercuryDisplay-Roman; }
:is(.webview-text-tablet, .article-paragraph-tablet) :is(p, h3) { margin: 17px 72px 0 72px; }
:is(.webview-text, .article-paragraph) > p img { margin: 16px -16px 8px -16px; }
:is(.webview-text-tablet, .article-paragraph-tablet) > p img { margin: 16px -72px 8px -72px; font-family: MercuryDisplay-Roman !important; }
.webview-text-tablet { font-family: MercuryDisplay-Italic; }
:is(.webview-text, .article-paragraph) sup { display: inline-block; font-size: 12px; font-family: MercuryDisplay-Italic; line-height: 18px; text-align: left; }
${only(!isTablet, ':is(.webview-text, .article-paragraph) > p + p { margin: 0 16px; }')}
:is(.webview-text-tablet, .article-paragraph-tablet) > p + p { margin: 0 72px; }
.blog-title { font-family: BentonSans-Regular; font-size: 10px; line-height: 10px; margin-bottom: 5px; }
.blog-title-tablet { font-size: 12px; margin-bottom: 7px; }
.video-image { margin: 0; position: relative; width: 100%; background-size: cover; }
.video-icon-container { width: 60px; height: 60px; display: flex; align-items: center; justify-content: center; position: absolute; inset: 0; margin: auto; }
.video-icon-container-tablet, .video-icon-tablet { width: 60px; height: 60px; }
.video-icon { width: 60px; height: 60px; display: flex; align-items: center; justify-content: center; background: url("${pageAsset('videoIcon') ?? ''}") center / contain no-repeat; }
.modal-slideshow { margin: 0; padding-bottom: 16px; font-family: BentonSans-Bold; font-size: 16px; background: black; color: white; min-height: 100%; }
.carousel-slideshow { margin: 0; padding-bottom: 16px; font-family: BentonSans-Bold; font-size: 16px; color: white; }
.carousel-slideshow .title { font-size: 18px; line-height: 32px; }
.carousel-slideshow .caption { line-height: 24px; }
.carousel-slideshow .caption a { font-family: BentonSans-Bold; color: #b29041; text-decoration: none; }
.online-only-auction-details, .online-only-auction-details p { margin-top: 0; font-family: MercuryDisplay-Roman !important; line-height: 30px; letter-spacing: 0.2px; font-size: 16px; }
.conditions { font-family: BentonSans-Regular; line-height: 12pt; }
.conditions a { color: #003B7A; font-family: BentonSans-Regular; text-decoration: underline; outline: none; }
.conditionsOfSale { font-family: BentonSans-Regular; padding-bottom: 16px; }
.pdp-description p { margin-top: 0; }`;
