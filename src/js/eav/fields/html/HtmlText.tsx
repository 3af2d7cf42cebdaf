'use dom';

import type { DOMProps } from 'expo/dom';
import { ColorTheme, Fonts } from '@/theme';
import { cleanHtml } from '@/utils/html';

interface Props {
  html: string;
  /** Gets the address of a pressed link. */
  onLink: (address: string) => Promise<void>;
  /** For a few words in the middle of a box: centred, and without margins. */
  centred?: boolean;
  dom?: DOMProps;
}

const styles = `
.html-text { color: ${ColorTheme.BLACK}; font: 16px/24px ${Fonts.Inter.Regular}, sans-serif; overflow-wrap: anywhere }
.html-text p, .html-text ul, .html-text ol { margin: 0 0 8px }
.html-text ul, .html-text ol { padding-left: 24px }
.html-text > :last-child { margin-bottom: 0 }
.html-text strong, .html-text b { font-family: ${Fonts.Inter.Bold}, sans-serif }
.html-text a { color: ${ColorTheme.BLUE_700} }
.html-text img { max-width: 100%; height: auto }
.html-text table { display: block; overflow-x: auto }
.html-text.centred { text-align: center }
.html-text.centred :is(p, span, div) { margin: 0; padding: 0 }
`;

/** Shows sanitised HTML: it runs no script and navigates nowhere by itself. */
export default function HtmlText({ html, onLink, centred }: Props) {
  return (
    <>
      <style>{styles}</style>
      {/* biome-ignore lint/a11y/noStaticElementInteractions: only the links in it are pressed */}
      {/* biome-ignore lint/a11y/useKeyWithClickEvents: a key on a link comes as a click */}
      <div
        className={centred ? 'html-text centred' : 'html-text'}
        // Cleaned of everything but text and its formatting.
        dangerouslySetInnerHTML={{ __html: cleanHtml(html) }}
        onClick={(event) => {
          const link = (event.target as Element).closest('a');
          if (!link) return;
          event.preventDefault();
          void onLink(link.getAttribute('href') ?? '');
        }}
      />
    </>
  );
}
