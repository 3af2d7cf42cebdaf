import { type EavRecord, formatEavField, pictureLink } from '@/eav/model';
import { EavModelForCardDetail } from '@/eav/records';
import { NAVIGATION_COMPONENTS, NavigationService } from '@/services/navigation';
import { mainUserStore } from '@/stores/mainUser';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { ColorTheme } from '@/theme';

const places = ['place_department', 'place_office', 'place_company', 'place_global'];

export const toMainUserSettings = ({ componentId }: { componentId: string }) =>
  NavigationService.push(componentId, { name: NAVIGATION_COMPONENTS.MainUserSettings.name });

export class UsersModel extends EavModelForCardDetail {
  readonly timezone: string;
  readonly fio: string;
  readonly position: string | undefined;
  readonly greeting: string | undefined;
  readonly photo: string | undefined;
  readonly isMainUser: boolean;
  /** Where the employee works, from the department up. */
  readonly additionalInfo: { title: string; value: string }[];

  constructor(record: EavRecord) {
    super(record);
    this.timezone = mainUserInfoStore.timezone;
    this.fio = ['lastName', 'firstName', 'middleName']
      .map((name) => this.text(name))
      .filter(Boolean)
      .join(' ');
    this.position = this.text('position');
    this.greeting = this.text('greeting_text');
    this.photo = pictureLink(this.getField('photo')?.getMainValue<'image'>());
    this.isMainUser = this.id === mainUserStore.id;
    this.additionalInfo = places
      .map((place) => this.getField(place))
      .filter((field) => field !== undefined && field.getValues().length > 0)
      .map((field) => ({ title: field!.label, value: this.text(field!.external_id) ?? '' }));
    this.hideHeader = false;
  }

  override initAdditionalRightButtons(componentId?: string) {
    if (!this.isMainUser) return;
    this.additionalRightButtons = [
      {
        Icon: { name: 'OrderDevelopment', props: { Stroke: ColorTheme.WHITE } },
        'aria-label': 'Настройки',
        onPress: () => {
          if (componentId) void toMainUserSettings({ componentId });
        },
      },
    ];
  }

  private text(external_id: string) {
    return formatEavField({
      inputData: { field: this.getField(external_id) },
      timezone: this.timezone,
    });
  }
}
