/** @jest-environment node */
import { cleanHtml, keepLineBreaks } from './html';

const link = 'target="_blank" rel="noopener noreferrer"';

test.each([
  ['formatting stays', '<p>Дом <b>у реки</b><br/>&amp; сад</p>', '<p>Дом <b>у реки</b><br>&amp; сад</p>'],
  ['an unknown tag leaves its text', '<article>Новость</article>', 'Новость'],
  ['a script goes with its text', 'до<script>alert("</p>")</script >после', 'допосле'],
  ['an unclosed script takes the rest', 'до<script>alert(1)', 'до'],
  ['a drawing goes with its text', '<svg><style><img src=x onerror=alert(1)></style></svg>x', 'x'],
  ['handlers go', '<img src=/a.png onerror=alert(1) alt="План">', '<img src="/a.png" alt="План">'],
  [
    'a web link stays',
    '<a href="https://a.ru/?x=1&amp;y=2">a</a>',
    `<a href="https://a.ru/?x=1&amp;y=2" ${link}>a</a>`,
  ],
  ['a phone link stays', "<a href='tel:+79031234567'>a</a>", `<a href="tel:+79031234567" ${link}>a</a>`],
  [
    'a mention stays',
    '<a href="/users/15" class="mention">Ян</a>',
    `<a href="/users/15" class="mention" ${link}>Ян</a>`,
  ],
  ['a script link goes', '<a href="javascript:alert(1)">a</a>', `<a ${link}>a</a>`],
  ['also when disguised', '<a href=" java&#10;scr&#x09;ipt:alert(1)">a</a>', `<a ${link}>a</a>`],
  [
    'also when its colon has a name',
    '<a href="javascript&colon;x">a</a>',
    `<a href="javascript&amp;colon;x" ${link}>a</a>`,
  ],
  ['a data page goes', '<a href="data:text/html,x">a</a>', `<a ${link}>a</a>`],
  [
    'a data picture stays',
    '<img src="data:image/png;base64,AA==">',
    '<img src="data:image/png;base64,AA==">',
  ],
  ['a data drawing goes', '<img src="data:image/svg+xml;base64,AA==">', '<img>'],
  [
    'listed styles stay',
    '<p style="color: red; position:fixed; text-align:center">a</p>',
    '<p style="color: red; text-align: center">a</p>',
  ],
  ['a style that loads goes', '<p style="background-color:url(//x)">a</p>', '<p>a</p>'],
  ['a quote cannot leave its attribute', `<img alt='"><script>'>`, '<img alt="&quot;&gt;&lt;script&gt;">'],
  [
    'only listed classes stay',
    '<p class="r-1p0dtai mention"><b class="r-13qz1uu">a</b></p>',
    '<p class="mention"><b>a</b></p>',
  ],
  ['an apostrophe in a bare value opens nothing', "<p title=it's>a</p>b", `<p title="it's">a</p>b`],
  ['a quoted value may hold the end of a tag', '<p title = "a>b">c</p>', '<p title="a&gt;b">c</p>'],
  ['an empty drawing takes nothing along', 'a<svg/>b', 'ab'],
  ['a script cannot close itself', 'a<script/>alert(1)</script>b', 'ab'],
  ['comments go', 'a<!-- <b> -->b<!DOCTYPE html>c', 'abc'],
  ['open tags are closed', '<ul><li><b>a</li></ul></div>', '<ul><li><b>a</b></li></ul>'],
  ['a lone sign is text', '5 < 6 > 4 <3', '5 &lt; 6 &gt; 4 &lt;3'],
  ['a mail address is text', 'Ян <yan@a.ru>, a <b, c', 'Ян &lt;yan@a.ru&gt;, a &lt;b, c'],
  ['a tag torn at the end goes', 'a<img src="x', 'a'],
])('cleaned HTML: %s', (_, html, clean) => {
  expect(cleanHtml(html)).toBe(clean);
  expect(cleanHtml(clean)).toBe(clean);
});

test('a text made to be slow is read in one pass', () => {
  // The processor's time: the clock would also count what else the machine does.
  const started = process.cpuUsage();
  for (const piece of ['<a ', '<script>', '<b>', '</b', '<!--', '<a href="', '&#', '<a x=']) {
    cleanHtml(piece.repeat(50_000));
  }
  cleanHtml('<b>'.repeat(50_000) + '</i>'.repeat(50_000));
  expect(process.cpuUsage(started).user / 1000).toBeLessThan(3000);
});

test.each([
  ['1 < 2\r\nи так\nдалее', '1 < 2<br>и так<br>далее'],
  ['<ul>\n<li>Раз</li>\n</ul>', '<ul>\n<li>Раз</li>\n</ul>'],
])('only a text without tags gets line breaks: %j', (text, html) => {
  expect(keepLineBreaks(text)).toBe(html);
});
