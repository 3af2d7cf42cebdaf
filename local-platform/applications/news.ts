import { application } from '../engine/application';
import * as f from '../engine/template';
import { pictureOf } from '../samples/pictures';

/** News of the first company, the latest first. */
const NEWS = [
  [
    'Итоги месяца: рекорд по закрытым сделкам',
    '<h2>Поздравляем!</h2><p>За месяц мы закрыли <b>38 сделок</b>. Спасибо каждому, кто работал с клиентами в выходные.</p>',
  ],
  [
    'Новый регламент работы с договорами',
    '<p>С понедельника договор отправляется юристам <i>до</i> показа.</p><ol><li>Загрузите скан.</li><li>Выберите юриста.</li><li>Дождитесь статуса «Принят».</li></ol>',
  ],
  [
    'Обучение: как говорить о цене, чтобы собственник услышал и согласился на осмотр в тот же день',
    '<p>Запись и материалы — <a href="https://example.ru/video">по ссылке</a>.</p>',
  ],
  ['Площадки изменили требования к фотографиям', '<p>Первой теперь идёт комната, а не фасад.</p>'],
  ['Безопасная сделка: памятка для клиента', '<p>Отправьте её вместе с договором.</p>'],
  ['Два новых корпуса в продаже', '<p>Планировки и цены уже в разделе «Новостройки».</p>'],
  ['Планёрки начинаются в 9:30', '<p>Переговорная на втором этаже, по понедельникам.</p>'],
  ['Выписку ЕГРН можно заказать из карточки объекта', '<p>Ответ приходит в течение дня.</p>'],
  ['Новый партнёр по страхованию ипотеки', '<p>Полис готов за час, клиенту не нужно ехать в офис.</p>'],
  ['Встреча новичков с юристами', '<p>Разберём три сделки от аванса до ключей.</p>'],
  ['Обновлены бланки договоров', '<p>Старые сдайте администратору до пятницы.</p>'],
  ['Лучший показ: кто победил', '<p>Видео победителей смотрите на странице конкурса.</p>'],
] as const;
/** News written by the marketer, whose company sees only its own news. */
const NEWS_OF_MARKETER = [
  ['Открыт офис на Невском проспекте', '<p>Приходите знакомиться.</p>'],
  ['Съёмка с воздуха: как заказать', '<p>Выберите услугу «Фотосъёмка» и напишите об этом в примечании.</p>'],
  ['Новые макеты листовок', '<p>Образцы лежат у администратора.</p>'],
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
    for (const [index, [name, content]] of [...NEWS, ...NEWS_OF_MARKETER].entries()) {
      yield {
        created_at: -index * 5 - 1,
        author_id: index < NEWS.length ? 3 + (index % 2) : 6,
        name,
        content,
        image: index % 5 ? pictureOf(SCENES[index % SCENES.length]!, index) : undefined,
        type_document: dice.number(1, 3),
      };
    }
  },
});
