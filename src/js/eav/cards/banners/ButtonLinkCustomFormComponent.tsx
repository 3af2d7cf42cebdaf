import { MainButton } from '@/base/buttons';
import type { FieldViewProps } from '@/eav/forms';
import { links } from '@/platform/links';
import { ShareService } from '@/services/device';
import { isAbortError } from '@/services/network';
import { localNotifyService } from '@/services/toasts';
import { ColorTheme } from '@/theme';
import type { AbstractCustomFormLink } from './AbstractCustomFormLink';

const actions = {
  openUrl: { run: (link: string) => links.open(link), failure: ' Не удалось открыть ссылку' },
  share: {
    run: (link: string) => ShareService.shareLink({ url: link }),
    failure: ' Не удалось поделиться ссылкой',
  },
};

export function ButtonLinkCustomFormComponent({ controller }: FieldViewProps<AbstractCustomFormLink>) {
  const { run, failure } = actions[controller.action];
  const press = () =>
    run(controller.link).catch((reason) => {
      // Closing the share sheet without a choice is no failure.
      if (!isAbortError(reason)) void localNotifyService.showWarning(failure);
    });
  return (
    <MainButton
      appearanceType="link_button_gray"
      sizeAppearanceType="button-link"
      size="medium"
      title={controller.buttonTitle}
      Right={{ Icon: { name: 'Export' } }}
      defaultCellStyle={{ backgroundColor: ColorTheme.WHITE }}
      textStyle={{ color: ColorTheme.BLACK }}
      onPress={() => void press()}
    />
  );
}
