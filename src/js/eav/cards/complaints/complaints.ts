import type { EavModel } from '@/eav/model';
import type { CardActions } from '@/eav/records';
import { type ActionSheetItem, toActionSheetModalize, toTextInputValuesModalize } from '@/services/sheets';
import { localNotifyService } from '@/services/toasts';
import { type useModelContentComplaint, violentContentService } from '@/stores/violentContent';
import { ColorTheme } from '@/theme';
import { VerticalLayoutAnimationNext } from '@/utils/layoutAnimation';

type ReportModel = ReturnType<typeof useModelContentComplaint>['reportModel'];
type Reported = Pick<EavModel, 'id' | 'application'>;

interface Menu {
  record: Reported | undefined;
  actions: Partial<CardActions> | undefined;
  reportModel: ReportModel;
  /** The text of a complaint that could not be sent. The next attempt starts with it. */
  unsent: { current: string | undefined };
}

const row = (key: string, title: string, color: string): ActionSheetItem => ({
  key,
  title,
  titleStyle: { color },
  iconName: 'Warning',
  iconProps: { Stroke: color },
});

const complain = row('complain', 'Пожаловаться на нежелательный контент', ColorTheme.Red_600P);
const unComplain = row('unComplain', 'Снять жалобу', ColorTheme.Green_600);

const identityOf = ({ id, application }: Reported) => ({ modelId: id, alias: application.alias });

async function sendComplaint({ reportModel, unsent }: Menu, record: Reported, description: string) {
  unsent.current = undefined;
  try {
    // The card is hidden once the platform has accepted the complaint.
    await reportModel({ model: identityOf(record), report: { description } });
    void localNotifyService.showSuccess('Жалоба отправлена');
  } catch {
    unsent.current = description;
    void localNotifyService.showError('Не удалось отправить жалобу');
  }
}

/** What can be done with a card: its own actions, and a complaint. */
export function openCardMenu(menu: Menu) {
  const { record, actions, unsent } = menu;
  const askForDescription = () =>
    toTextInputValuesModalize({
      title: { text: 'Жалоба' },
      placeholder: 'Описание',
      initValues: [unsent.current],
      multiple: false,
      required: true,
      onApplyText: ([description]) => {
        if (!record || !description) return;
        VerticalLayoutAnimationNext();
        void sendComplaint(menu, record, description);
      },
    });
  void toActionSheetModalize({
    sections: [...(actions?.sections ?? []), { key: 'default', data: [complain] }],
    onKeySelected: (key) => {
      if (key === complain.key) void askForDescription();
      else actions?.onKeySelected?.(key);
    },
  });
}

/** Opens the menu of a card whose content is hidden after a complaint. */
export function openHiddenCardMenu(record: Reported | undefined) {
  void toActionSheetModalize({
    sections: [{ key: 'default', data: [unComplain] }],
    onKeySelected: (key) => {
      if (key !== unComplain.key || !record) return;
      VerticalLayoutAnimationNext();
      violentContentService.unReportModel(identityOf(record));
    },
  });
}
