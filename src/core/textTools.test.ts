import {
  capitalizeEachWord,
  capitalizeFirstLetter,
  removeHtmlTags,
  removeUrlPrefix,
  replaceImageTextForParagraphList,
  textToUpperCase,
  trimStringEndingWithHtml,
} from './textTools';

it.each([
  [capitalizeFirstLetter, '   ', ''],
  [capitalizeFirstLetter, 'two Words', 'Two Words'],
  [capitalizeEachWord, 'old MASTERS o’clock', 'Old Masters O’clock'],
  [removeHtmlTags, '<p class="a">Oil&nbsp;&amp; ink</p>&quot; a < b', 'Oil & ink" a '],
  [
    replaceImageTextForParagraphList,
    '<img src=1>\r\n<img>',
    '<img class="article-paragraph-image" src=1><img>',
  ],
  [trimStringEndingWithHtml, 'page.html', 'page'],
  [removeUrlPrefix, 'https://a.example/b://c', 'a.example/b://c'],
  [removeUrlPrefix, 'a.example/https://c', 'a.example/https://c'],
  [textToUpperCase, undefined, undefined],
])('%p changes %j to %j', (change, given, result) => {
  expect(change(given)).toBe(result);
});
