import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { MainButton } from '@/base/buttons';
import { useBottomInset } from '@/base/keyboard';
import type { TextInput } from '@/base/text';
import { Color } from '@/theme';
import { Input } from './Input';
import { PolicyCheckBox } from './PolicyCheckBox';
import { SigninFormService } from './SigninFormService';
import type { SigninState } from './SigninState';
import { TEXT_MAP } from './texts';

interface Props {
  signinState: SigninState;
  componentId: string;
}

export const AuthForm = observer(function AuthForm({ signinState }: Props) {
  const [form] = useState(() => new SigninFormService());
  const { username, password } = form.fieldsMap;
  const bottom = useBottomInset();
  const passwordInput = useRef<TextInput>(null);
  const submit = () => {
    if (!form.isReadyToSubmit) void form.submit();
  };
  return (
    <View style={{ marginBottom: bottom && bottom - 8 }}>
      <Input
        testID="username"
        placeholder={TEXT_MAP.EMAIL}
        keyboardType="email-address"
        autoCapitalize="none"
        textContentType="username"
        autoComplete="username"
        value={username.value}
        errorMessage={username.errorMessage}
        onBlur={form.onValidationNeed('username')}
        onChangeText={form.handleSetValue('username')}
        returnKeyType="next"
        submitBehavior="submit"
        // A browser knows only this older name of the property.
        blurOnSubmit={false}
        onSubmitEditing={() => passwordInput.current?.focus()}
      />
      <Input
        ref={passwordInput}
        testID="password"
        placeholder={TEXT_MAP.PASSWORD}
        autoCapitalize="none"
        textContentType="password"
        autoComplete="current-password"
        value={password.value}
        errorMessage={password.errorMessage}
        onBlur={form.onValidationNeed('password')}
        onChangeText={form.handleSetValue('password')}
        onSubmitEditing={submit}
      />
      <MainButton
        testID="login_submit_button"
        title={TEXT_MAP.SIGNIN}
        appearanceType="white_button"
        sizeAppearanceType="button"
        size="medium"
        defaultCellStyle={{ minHeight: 48 }}
        activityIndicatorColor={Color.text.primary_on_light}
        loading={form.loading}
        disabled={form.isReadyToSubmit}
        onPress={submit}
      />
      <PolicyCheckBox
        style={{ marginTop: 16 }}
        isConfidenceSelected={signinState.isConfidenceSelected}
        toggleConfidence={signinState.toggleIsConfidenceSelected}
      />
    </View>
  );
});
