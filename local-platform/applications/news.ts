import { application } from '../engine/application';
import * as f from '../engine/template';
import { pictureOf } from '../samples/pictures';

const NEWS = [
  [
    'Итоги месяца: рекорд по закрытым сделкам',
    '<h2>Поздравляем!</h2><p>За месяц мы закрыли <b>148 сделок</b>. Спасибо каждому, кто работал с клиентами в праздники.</p>',
  ],
  [
    'Новый регламент работы с договорами',
    '<p>С понедельника договор отправляется юристам <i>до</i> показа.</p><ol><li>Загрузите скан.</li><li>Выберите юриста.</li><li>Дождитесь статуса «Принят».</li></ol>',
  ],
  [
    'Обучение: как говорить о цене, чтобы собственник услышал и согласился на осмотр в тот же день',
    '<p>Запись и материалы — <a href="https://example.ru/video">по ссылке</a>.</p>',
  ],
  ['Открыт офис на Невском проспекте', '<p>Приходите знакомиться.</p>'],
] as const;
/** The pictures that illustrate the news, in turn. */
const SCENES = ['towers', 'office', 'living', 'shop'] as const;

export default application({
  fields: [
    f.string('name', 'Название', { required: true }),
    f.image('image', 'Картинка', { multiple: false }),
    f.text('content', 'Текст', { required: true }),
    f.relation('recipient', 'Получатели', ['company', 'office', 'department'], { multiple: true }),
    f.category('type_document', 'Вид документа', ['Новость', 'Приказ', 'Регламент']),
  ],
  owners: ['author_id'],
  editors: ['Marketing', 'Head_company'],
  title: (text) => text('name'),
  *samples(dice) {
    for (let index = 0; index < 36; index++) {
      const [name, content] = NEWS[index % NEWS.length]!;
      yield {
        created_at: -index * 3 - 1,
        // The last four are by the marketer, whose company sees only its own.
        author_id: index < 32 ? 3 + (index % 2) : 6,
        name,
        content,
        image: index % 5 ? pictureOf(SCENES[index % SCENES.length]!, index) : undefined,
        type_document: dice.number(1, 3),
      };
    }
  },
});
