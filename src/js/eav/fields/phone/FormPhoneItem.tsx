import { observer } from 'mobx-react-lite';
import { Platform, StyleSheet } from 'react-native';
import { Text } from '@/base/text';
import { CountryCodes, PhoneInput, usePressingTextInputProps } from '@/components/inputs';
import type { AbstractFieldPhoneFormController, PhoneValue } from '@/eav/forms';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';
import { DefaultFieldCell, type FieldRowProps, FloatingLabelContainer, labelMode } from '../frame';

/** One phone of a field, under a floating label and beside its country. */
export const FormPhoneItem = observer(function FormPhoneItem({
  model,
  item,
  index,
  ...props
}: FieldRowProps<AbstractFieldPhoneFormController, PhoneValue>) {
  const { editable } = model;
  const { state, focus, textInputProps } = usePressingTextInputProps();
  const codes = model.originalConfig?.settings?.possible_code_phones ?? [];
  const code = item.code ?? codes[0];
  const isRaised = !item.isEmpty || state === 'focused';
  const ownError = model.error.values?.[index];
  return (
    <DefaultFieldCell
      testID={model.fieldOptions.external_id}
      model={model}
      isIgnoreError={props.isIgnoreError}
      customErrorMessage={ownError}
      LeftButtons={[
        <CountryCodes
          key="code"
          countryCode={code}
          fromCountryCodes={codes}
          separatorVisible={false}
          editable={editable}
          iconStyle={styles.flag}
          onChangeCountryCode={(chosen) => {
            item.setCode(chosen);
            props.onUpdate();
          }}
        />,
      ]}
      typed
      onPress={focus}
    >
      <FloatingLabelContainer
        controller={model}
        label={model.title ?? ''}
        isRaised={isRaised}
        mode={labelMode(model, Boolean(ownError))}
      >
        <PhoneInput
          model={item}
          editable={editable}
          containerStyle={styles.input}
          textInputStyle={styles.text}
          LeftComponent={
            isRaised ? (
              <Text style={[styles.text, styles.code]}>
                {code?.id}
                {'  '}
              </Text>
            ) : undefined
          }
          onChangeValue={(text) => {
            item.setValue(text);
            props.onUpdate();
          }}
          textInputProps={{
            placeholder: undefined,
            'aria-label': model.title,
            ...(editable && textInputProps),
            onBlur: () => {
              model.clearError();
              textInputProps.onBlur();
              props.onUpdate();
            },
          }}
        />
      </FloatingLabelContainer>
    </DefaultFieldCell>
  );
});

const styles = StyleSheet.create({
  flag: { fontSize: 24, color: ColorTheme.BLACK, marginRight: 8 },
  code: { flexShrink: 0 },
  input: { overflow: 'hidden', height: Platform.select({ android: 20 }) },
  text: { ...FontStylesInter.Regular, ...FontSizeStyles['14_20'], color: ColorTheme.BLACK },
});
