import { StyleSheet, View } from 'react-native';
import { MainButton } from '@/base/buttons';
import { AbstractEavModelFooter, type CardPartProps, type CardParts } from '@/eav/cards/headers';
import { leaveApp } from '@/services/leaving';
import { NavigationService } from '@/services/navigation';
import { DEFAULT_SPACING, GlobalStyles } from '@/theme';
import { USER_MODEL_DETAIL_TEXT_MAP } from './texts';
import type { UsersModel } from './UsersModel';

export class UserFooterModel extends AbstractEavModelFooter {
  readonly isMainUser: boolean;

  constructor({ cardModel }: CardParts) {
    super();
    this.isMainUser = (cardModel as UsersModel).isMainUser;
  }
}

/** On their own card users can sign out. */
export const UserFooter = ({ model, children }: CardPartProps<UserFooterModel | undefined>) => (
  <>
    {children}
    {model?.isMainUser && (
      <View style={styles.footer}>
        <View style={GlobalStyles.FormSeparator} />
        <MainButton
          appearanceType="link_blue"
          size="medium"
          title={USER_MODEL_DETAIL_TEXT_MAP.LOGOUT}
          onPress={() => void leaveApp(() => void NavigationService.Logout())}
        />
      </View>
    )}
  </>
);

// The card's own button keeps a wide distance to the end of the list.
const styles = StyleSheet.create({ footer: { marginTop: -40, rowGap: DEFAULT_SPACING * 4 } });
