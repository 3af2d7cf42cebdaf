export type Speaker = 'client' | 'platform' | 'operator' | 'agent';

export interface ChatLine {
  by: Speaker;
  text: string;
}

const OPENING: ChatLine[] = [
  { by: 'client', text: 'Добрый день, у меня вопрос по объявлению.' },
  { by: 'platform', text: 'Здравствуйте! Оператор ответит вам в течение минуты.' },
  { by: 'operator', text: 'Добрый день! Передаю ваш вопрос агенту, который ведёт этот объект.' },
  { by: 'agent', text: 'Здравствуйте! Я веду эту квартиру, спрашивайте.' },
];

const QUESTIONS: [question: string, answer: string][] = [
  ['Сколько собственников?', 'Один, взрослый.'],
  ['Обременения есть?', 'Нет, выписку покажу на встрече.'],
  ['Ипотека подойдёт?', 'Да, любого банка.'],
  ['Куда выходят окна?', 'Во двор, на юго-запад.'],
  ['Мебель остаётся?', 'Кухня и встроенные шкафы.'],
  ['Когда меняли трубы?', 'Три года назад, вместе с проводкой.'],
  ['Где ставить машину?', 'Во дворе, он закрыт шлагбаумом.'],
  ['Школа далеко?', 'Пять минут пешком.'],
  ['Сколько выходит за коммунальные?', 'Зимой около семи тысяч.'],
  ['Перепланировка была?', 'Нет, всё по плану.'],
  ['Когда сможете освободить?', 'За две недели после сделки.'],
];

const UNANSWERED = ['Торг возможен?', 'И пришлите, пожалуйста, планировку.'];

/** A chat that ends with the client's `last` words, the oldest line first. Every twelfth is longer than a page. */
export const linesOf = (id: number, last: string, unread: number): ChatLine[] => [
  ...OPENING,
  ...QUESTIONS.slice(0, id % 12 === 1 ? undefined : id % 3).flatMap(([question, answer]): ChatLine[] => [
    { by: 'client', text: question },
    { by: 'agent', text: answer },
  ]),
  ...[...UNANSWERED.slice(0, Math.max(0, unread - 1)), last].map(
    (text): ChatLine => ({ by: 'client', text }),
  ),
];
