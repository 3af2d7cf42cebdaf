export { default as RichTextEditor, type RichTextEditorProps } from './RichTextEditor';
