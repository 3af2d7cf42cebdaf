import { application } from '@/eav/applications';
import type { FormGeneratorConfig } from '@/eav/forms';
import { asInformation, cardBlocks, cardGroup, cardOptions } from '../cardOptions';
import { DefaultUserStore } from './DefaultUserStore';
import { UserFooter, UserFooterModel } from './UserFooter';
import { UserHeader, UserHeaderModel } from './UserHeader';

export const UserDetailConfig: FormGeneratorConfig = {
  ...cardOptions({ required: true, editable: true }),
  fieldsWithoutCurrency: new Set(['score']),
  fields: cardBlocks([
    cardGroup('Основное', 'phone email company office department active balance roles', {
      ...asInformation,
      title: 'Основное',
    }),
  ]),
};

application('user', {
  card: {
    config: UserDetailConfig,
    store: (props) => new DefaultUserStore(props),
    header: { HeaderComponent: UserHeader, parseHeaderModel: (parts) => new UserHeaderModel(parts) },
    footer: { FooterComponent: UserFooter, parseFooterModel: (parts) => new UserFooterModel(parts) },
  },
});
