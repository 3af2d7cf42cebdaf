import { back, fill, gone, openTab, platform, press, see, until } from '../phone';

test('a conference is read and written in, and a group is begun', async () => {
  await openTab('Конференции');
  await press('Сделка на Мясницкой');
  await see('Свежие фото после уборки');
  await fill('Введите сообщение...', 'Подписываем в четверг');
  await press('Отправить');
  await until('the message to arrive', () => platform.control.requests('/send-message')[0]?.status);

  await press('Отлично! Покупатели приедут завтра к 12:30');
  await press('История изменений');
  await see('diff_removed');
  await back();
  await press('Еще');
  await press('Управление участниками');
  await see('Создатель');
  await back();
  await see('4 участника');
  await back();

  await press('Новая группа');
  await fill('Добавить участников', 'Громов');
  await press('Громов Сергей Викторович');
  await press('Продолжить');
  await see('1 участник');
  await back();
  await see('Продолжить');
  await back();
  await gone('Создать группу');
});
