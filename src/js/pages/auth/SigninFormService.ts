import { action, computed, makeObservable } from 'mobx';
import { Keyboard } from 'react-native';
import { gallery } from '@/platform/gallery';
import { tellOthers } from '@/platform/instances';
import { CurrentEnvironment } from '@/services/environment';
import { setPreviewRoot } from '@/services/navigation';
import { RemoteNotificationService } from '@/services/notifications';
import { getTokenUrl, MainUserStorage, session, updateToken } from '@/stores/mainUser';
import { AuthNetwork, SigninError } from './AuthNetwork';
import { email, required } from './rules';
import { SigninFormField } from './SigninFormField';

const EMPTY = 'Заполните поле';

export class SigninFormService {
  readonly fieldsMap = {
    username: new SigninFormField([required(EMPTY), email('Неверный email')]),
    password: new SigninFormField([required(EMPTY)]),
  };
  private submitting = false;

  constructor(readonly network = new AuthNetwork()) {
    makeObservable(this, {
      loading: computed,
      isValidForm: computed,
      isReadyToSubmit: computed,
      submit: action.bound,
    });
  }

  private get fields() {
    return Object.values(this.fieldsMap);
  }

  get loading() {
    return this.network.loading;
  }

  get isValidForm() {
    return !this.fields.some((field) => field.blocksForm);
  }

  /** Whether the form must not be sent, despite the name. */
  get isReadyToSubmit() {
    return !this.isValidForm || this.fields.some((field) => !field.value);
  }

  onValidationNeed = (name: keyof SigninFormService['fieldsMap']) => () =>
    this.fieldsMap[name].setValidationNeed(true);

  /** Sets a text, and removes the platform's error, which was about the old text. */
  handleSetValue = (name: keyof SigninFormService['fieldsMap']) => (text: string) => {
    this.fieldsMap[name].setValue(text);
    this.fieldsMap.username.setCustomErrorMessage('');
  };

  async submit() {
    if (!this.isValidForm || this.submitting) return;
    this.submitting = true;
    for (const field of this.fields) {
      field.setValidationNeed(true);
      field.setCustomErrorMessage('');
    }
    try {
      await this.signIn();
    } catch (failure) {
      const blocks = failure instanceof SigninError && failure.wrongCredentials;
      this.fieldsMap.username.setCustomErrorMessage((failure as Error).message, { blocks });
    } finally {
      this.submitting = false;
    }
  }

  private async signIn() {
    const { client_id, client_secret } = CurrentEnvironment;
    const tokens = await this.network.postFetch({
      url: getTokenUrl(),
      body: {
        grant_type: 'password',
        client_id,
        client_secret,
        username: this.fieldsMap.username.value.trim(),
        password: this.fieldsMap.password.value.trim(),
      },
    });
    Keyboard.dismiss();
    session.begin();
    // Notifications, and photos taken while the system had ended the app, may belong to the previous user.
    void gallery.forgetRescued?.();
    void RemoteNotificationService.forgetShown();
    updateToken(tokens).catch(() => {});
    await MainUserStorage.setUserInfo(tokens);
    tellOthers('signed in');
    await setPreviewRoot({ fromAuthScreen: true });
  }
}
