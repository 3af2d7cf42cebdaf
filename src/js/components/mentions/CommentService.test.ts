/** @jest-environment node */
import { CommentService } from './CommentService';

const mention = (id: number, name: string) => `<a class="mention" href="/users/${id}">${name}</a>`;

test.each([
  { case: 'a plain text', text: 'Созвонились', shown: 'Созвонились' },
  { case: 'less than', text: 'Бюджет <5 млн, срочно. a < b', shown: 'Бюджет <5 млн, срочно. a < b' },
  { case: 'between the two signs', text: 'От <3 до >5 и a <b, но >c', shown: 'От <3 до >5 и a <b, но >c' },
  { case: 'a mail address', text: 'Анна <anna@mail.ru>, <Олег>', shown: 'Анна <anna@mail.ru>, <Олег>' },
  { case: 'a tag that is cut off', text: 'Вот <b>сайт</b><a class="x" hr', shown: 'Вот  сайт' },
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
