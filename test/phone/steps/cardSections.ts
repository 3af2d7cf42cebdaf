import { back, fill, openCard, platform, press, see, until } from '../phone';

test("a deal's files and relations, and a comment in its feed", async () => {
  openCard('deal', 11);
  await press('Файлы');
  await see(/^Действия: /);
  await back();
  await press('Связи');
  await see(/, №\s\d+/);
  await back();
  await press('Комменты');
  await fill('Комментарий', 'Смета готова');
  await press('Отправить');
  await until('the comment to arrive', () => platform.control.requests('/comment', 'POST')[0]?.status);
  await back();
});
