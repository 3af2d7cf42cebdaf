import { application } from '../engine/application';
import * as f from '../engine/template';

/** The app has no screen for these records, and opens them on the web. */
export default application({
  fields: [f.string('name', 'Название', { required: true }), f.text('content', 'Текст')],
  title: (text) => text('name'),
  *samples() {
    yield {
      created_at: -200,
      name: 'Как принять объект в работу',
      content: '<p>Пошаговая памятка для агента.</p>',
    };
    yield {
      created_at: -90,
      name: 'Какие документы нужны для сделки',
      content: '<p>Список с примерами.</p>',
    };
  },
});
