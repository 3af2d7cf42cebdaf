/*
 * Builds the style sheet that the editor puts into its own page, with colours and fonts taken from
 * the theme. Each selector starts with `.rich-text`, and the class names have to match those in
 * the editor's and the toolbar's markup.
 */
import { ColorTheme, Fonts } from '@/theme';

/**
 * The placeholder has the text's padding of 16px, so both begin at the same point, and it lets
 * presses through to the text beneath. The grid stretches the text to the page's height, so a
 * press below the last line still reaches it.
 */
export const editorStyles = `
.rich-text { display: flex; flex-direction: column; position: absolute; inset: 0; background: ${ColorTheme.WHITE}; color: ${ColorTheme.BLACK}; font: 16px/24px ${Fonts.Inter.Regular}, sans-serif }
.rich-text .toolbar { display: flex; overflow-x: auto; flex-shrink: 0; padding: 0 8px; border-bottom: 1px solid ${ColorTheme.BLACK_0_8}; scrollbar-width: none }
.rich-text button { display: flex; align-items: center; justify-content: center; flex-shrink: 0; width: 44px; height: 44px; padding: 0; border: 0; border-radius: 8px; background: none }
.rich-text button[aria-pressed=true] { background: ${ColorTheme.BLUE_50} }
.rich-text button:disabled { opacity: 0.3 }
.rich-text .page { position: relative; flex: 1; overflow-y: auto }
.rich-text a { color: ${ColorTheme.BLUE_700} }
.rich-text .placeholder { position: absolute; padding: 16px; color: ${ColorTheme.DARK_GREY}; pointer-events: none }
.rich-text .ProseMirror { min-height: 100%; box-sizing: border-box; padding: 16px; outline: none; white-space: pre-wrap; overflow-wrap: anywhere }
.rich-text .page > div:last-child { min-height: 100%; display: grid }
.rich-text p, .rich-text ul, .rich-text ol { margin: 0 0 8px }
.rich-text ul, .rich-text ol { padding-left: 24px }
.rich-text li p { margin: 0 }
.rich-text strong { font-family: ${Fonts.Inter.Bold}, sans-serif }
.rich-text img { max-width: 100% }
`;
