import { useState } from 'react';
import { Button, View } from 'react-native';
import { ScrollView } from '@/base/scrolling';
import { TopBar } from '@/base/topBar';
import {
  AbstractFieldAddressFormController,
  AbstractFieldImageFormController,
  AbstractFilterFormController,
  fieldView,
} from '@/eav/forms';
import { CrashAnalyticsService } from '@/services/analytics';

const fakeField = (text: string, placeholder: string) => ({
  ...AbstractFilterFormController.getRandomConstructorProps({
    key: 'address',
    appearance: { placeholder, header: { title: { text } } },
    fieldOptions: {
      application_name: 'terms',
      external_id: 'images',
      extended_field_id: 123,
      field_id: 123,
      label: 'Изображение',
    },
    formOptions: { multiple: true, type: 'image' },
  }),
  storeProps: {},
});

const makeFields = () =>
  [
    new AbstractFieldImageFormController({
      ...fakeField('Изображение', 'ывакы'),
      Component: 'StandardImageFieldComponent',
    }),
    new AbstractFieldAddressFormController({
      ...fakeField('text', 'placeholder'),
      Component: 'StandardAddressComponent',
    }),
  ] as const;

/** The fields of pictures and of an address, to be tried by hand. */
export default function TestImageField() {
  const [fields] = useState(makeFields);
  const [images] = fields;
  const check = () =>
    CrashAnalyticsService.log({ str: String(images.checkDidChange()), domain: 'TestImageField' });
  return (
    <View style={{ flex: 1 }}>
      <TopBar title="123">
        <Button title="check" onPress={check} />
      </TopBar>
      <ScrollView>
        {fields.map((controller) => {
          const Field = fieldView(controller.Component, controller);
          return Field && <Field key={controller.Component} controller={controller} />;
        })}
      </ScrollView>
    </View>
  );
}
