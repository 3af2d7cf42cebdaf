/** @jest-environment node */
import { CommentService } from './CommentService';

const mention = (id: number, name: string) => `<a class="mention" href="/users/${id}">${name}</a>`;

test.each([
  { case: 'a plain text', text: 'Созвонились', shown: 'Созвонились' },
  { case: 'a lone "<" takes the rest with it', text: 'a < b', shown: 'a' },
  { case: 'lines', text: 'Раз<br>два<div>три</div>', shown: 'Раз\nдва\nтри' },
  { case: 'many empty lines are one', text: 'Раз\n\n\n\nдва', shown: 'Раз\n\nдва' },
  { case: 'entities stay', text: 'А &amp; Б&nbsp;В', shown: 'А &amp; Б&nbsp;В' },
  {
    case: 'a mention without any class is only a name',
    text: 'Спросите <a href="/users/7">Анну</a>',
    shown: 'Спросите  Анну',
  },
  {
    case: 'a mention, a hard space and an emoji',
    text: `<p class="m">Вот,&nbsp;${mention(7, 'Анна Ли')} <img class="e" src="x.png" alt="🙂"></p>`,
    shown: 'Вот, [Анна Ли](users:7) 🙂',
  },
  {
    case: 'only the first of two mentions is a link',
    text: `${mention(7, 'Анна')} и ${mention(8, 'Олег')}`,
    shown: '[Анна](users:7) и  Олег',
  },
  {
    case: 'another link before a mention keeps its text',
    text: `<a href="https://example.ru">Сайт</a> ${mention(7, 'Анна')}`,
    shown: 'Сайт  [Анна](users:7)',
  },
])('a comment is shown as text: $case', ({ text, shown }) => {
  expect(CommentService.commentFormatter(text)).toBe(shown);
});
