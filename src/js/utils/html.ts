/**
 * HTML from outside, made harmless: only the listed tags, attributes, styles and link schemes pass, and every tag is
 * rewritten, so that nothing a browser might read differently gets through. It needs no browser itself.
 */
const tags = new Set(
  'a b blockquote br caption code col colgroup dd del div dl dt em figcaption figure h1 h2 h3 h4 h5 h6 hr i img ins li mark ol p pre s small span strike strong sub sup table tbody td tfoot th thead tr u ul'.split(
    ' ',
  ),
);

const emptyTags = new Set(['br', 'col', 'hr', 'img']);

/** Real texts do not nest deeper. One made to do so would be slow to read and to draw. */
const DEEPEST = 200;

/** These tags are removed with their content, which is no text to read. */
const droppedWithContent = new Set(
  'iframe math noembed noframes noscript object plaintext script style svg template textarea title xmp'.split(
    ' ',
  ),
);

/** Of the tags removed with their content, those that can end with their own "/>". */
const selfClosing = new Set(['math', 'svg']);

const attributes: Record<string, (value: string, tag: string) => string | undefined> = {
  href: (value, tag) => (tag === 'a' ? safeAddress(value, linkSchemes) : undefined),
  src: (value, tag) => (tag === 'img' ? safeAddress(value, imageSchemes) : undefined),
  style: (value) => safeStyle(value),
  class: safeClasses,
  title: (value) => value,
  alt: (value) => value,
  width: size,
  height: size,
  start: size,
  colspan: size,
  rowspan: size,
};

/** The allowed classes. Any other could be one of the app's own, and would bring its styles. */
const classes = new Set(['emoji', 'mention', 'message']);

const linkSchemes = /^(https?|mailto|tel):/i;
const imageSchemes = /^(https?:|data:image\/(png|jpe?g|gif|webp);base64,)/i;

const styles =
  /^(color|background-color|font-(weight|style)|text-(align|decoration|indent)|(margin|padding)-left)$/;
const styleValue = /^[\w#%.,() -]*$/;

function size(value: string) {
  return /^\d{1,4}%?$/.test(value) ? value : undefined;
}

function safeAddress(value: string, schemes: RegExp) {
  // Browsers skip control characters, also within a scheme.
  const address = value.replace(/\p{Cc}/gu, '').trim();
  const hasScheme = /^[^/?#]*:/.test(address);
  return !hasScheme || schemes.test(address) ? address : undefined;
}

function safeClasses(value: string) {
  const kept = value.split(/\s+/).filter((name) => classes.has(name));
  return kept.length ? kept.join(' ') : undefined;
}

function safeStyle(value: string) {
  const kept = value
    .split(';')
    .map((rule) => rule.split(':').map((part) => part.trim()))
    .filter(
      ([name = '', set = '', ...rest]) =>
        rest.length === 0 &&
        styles.test(name.toLowerCase()) &&
        styleValue.test(set) &&
        !/url|expression/i.test(set),
    );
  return kept.length ? kept.map((rule) => rule.join(': ')).join('; ') : undefined;
}

const entities: Record<string, string> = { amp: '&', lt: '<', gt: '>', quot: '"', apos: "'", nbsp: '\u00a0' };

/** "&lt;" becomes "<". */
const decodeHtmlEntities = (text: string) =>
  text.replace(
    /&(?:#(\d{1,7})|#x([\da-f]{1,6})|(amp|lt|gt|quot|apos|nbsp));/gi,
    (written, decimal, hex, name) => {
      if (name) return entities[name.toLowerCase()] ?? written;
      const code = decimal ? Number(decimal) : Number.parseInt(hex, 16);
      return code > 0 && code <= 0x10ffff ? String.fromCodePoint(code) : '\ufffd';
    },
  );

/** Writes a plain text so that HTML shows it as it is. */
export const escapeHtml = (text: string) =>
  text.replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/>/g, '&gt;').replace(/"/g, '&quot;');

/** Creation forms type a plain text into fields that cards show as HTML, where its lines would run together. */
export const keepLineBreaks = (text: string) =>
  /<\/?[a-z][a-z0-9:-]*[\s/>]/i.test(text) ? text : text.replace(/\r?\n/g, '<br>');

/** The place after the ">" that ends a tag, or -1: a ">" within quotes ends nothing. Only a value can begin with a quote. */
function endOfTag(html: string, from: number) {
  let quote = '';
  let startsValue = false;
  for (let at = from; at < html.length; at++) {
    const character = html[at]!;
    if (quote) {
      if (character === quote) quote = '';
    } else if (character === '>') return at + 1;
    else if (startsValue && (character === '"' || character === "'")) quote = character;
    if (character.trim()) startsValue = character === '=';
  }
  return -1;
}

function openingTag(name: string, written: string) {
  let tag = `<${name}`;
  const seen = new Set<string>();
  for (const [, key = '', quoted, single, bare] of written.matchAll(
    /([^\s"'<>/=]+)(?:\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"'<>`][^\s<>`]*)))?/g,
  )) {
    const attribute = key.toLowerCase();
    if (seen.has(attribute) || !Object.hasOwn(attributes, attribute)) continue;
    seen.add(attribute);
    const value = attributes[attribute]!(decodeHtmlEntities(quoted ?? single ?? bare ?? ''), name);
    if (value !== undefined) tag += ` ${attribute}="${escapeHtml(value)}"`;
  }
  // A link from a text never replaces the app.
  return name === 'a' ? `${tag} target="_blank" rel="noopener noreferrer">` : `${tag}>`;
}

export function cleanHtml(html: string): string {
  const open: string[] = [];
  let clean = '';
  let at = 0;
  while (at < html.length) {
    const next = html.indexOf('<', at);
    if (next !== at) {
      const text = html.slice(at, next < 0 ? undefined : next);
      clean += text.replace(/>/g, '&gt;');
      if (next < 0) break;
      at = next;
    }
    if (html.startsWith('<!--', at)) {
      const end = html.indexOf('-->', at + 4);
      if (end < 0) break;
      at = end + 3;
      continue;
    }
    const [start, slash, written = ''] =
      /^<(\/?)([a-z][a-z0-9:-]*)(?![^\s/>])/i.exec(html.slice(at, at + 32)) ?? [];
    if (!start && !/^<[!?/]/.test(html.slice(at, at + 2))) {
      clean += '&lt;';
      at++;
      continue;
    }
    const end = endOfTag(html, at + (start?.length ?? 2));
    if (end < 0) break;
    const name = written.toLowerCase();
    const rest = html.slice(at + (start?.length ?? 2), end - 1);
    at = end;
    if (!slash && droppedWithContent.has(name)) {
      if (selfClosing.has(name) && rest.endsWith('/')) continue;
      const closing = new RegExp(`</${name}`, 'gi');
      closing.lastIndex = end;
      const found = closing.exec(html);
      if (!found) break;
      at = found.index;
    } else if (!tags.has(name)) {
      // The tag goes, its text stays.
    } else if (emptyTags.has(name)) {
      if (!slash) clean += openingTag(name, rest);
    } else if (!slash) {
      if (open.length >= DEEPEST) continue;
      clean += openingTag(name, rest);
      open.push(name);
    } else if (open.includes(name)) {
      let closed: string;
      do {
        closed = open.pop()!;
        clean += `</${closed}>`;
      } while (closed !== name);
    }
  }
  return (
    clean +
    open
      .reverse()
      .map((name) => `</${name}>`)
      .join('')
  );
}
