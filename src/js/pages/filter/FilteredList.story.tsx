import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { knobs, storyOf } from '@/base/story';
import { BidFilterConfig } from '@/configs/bid/list';
import { ContactFilterConfig } from '@/configs/contact/list';
import { ObjectRealtyFilterConfig } from '@/configs/object-realty/list';
import { EavListPageWrapper, useEavList } from '@/eav/lists';
import { Color, Typography } from '@/theme';
import { PLURAL_FORMS } from '@/utils/plural';

const configurations = {
  bid: BidFilterConfig,
  contact: ContactFilterConfig,
  'object-realty': ObjectRealtyFilterConfig,
};
const aliases = Object.keys(configurations) as (keyof typeof configurations)[];

const FilteredList = observer(function FilteredList({ alias }: { alias: keyof typeof configurations }) {
  const list = useEavList({
    application: { alias, title: alias },
    formGeneratorConfig: configurations[alias],
    cardDetailConfig: { componentName: '' },
    applyTitlePluralForms: PLURAL_FORMS.OBJECT,
  });
  return (
    <EavListPageWrapper {...list} title={alias}>
      <ScrollView contentContainerStyle={styles.page}>
        <Text style={styles.text}>Найдено: {list.meta?.filtered}</Text>
        <Text style={styles.text}>{JSON.stringify(list.filterStore.getFilterValues(), null, 1)}</Text>
      </ScrollView>
    </EavListPageWrapper>
  );
});

/** What the filter of a list asks for, its chips and its screen. */
export default storyOf('Page', 'FilteredList', () => {
  const { value: alias } = knobs.arrayItem('alias', 0, aliases);
  return <FilteredList key={alias} alias={alias} />;
});

const styles = StyleSheet.create({
  page: { padding: 16, rowGap: 8 },
  text: { ...Typography.paragraph.s, color: Color.text.secondary },
});
