import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { SvgImage } from '@/base/illustrations';
import { Text } from '@/base/text';
import { EBidFields } from '@/configs/bid';
import { BidCreationConfig } from '@/configs/bid/BidCreationConfig';
import { EavCreationPageWrapper, useEavCreation } from '@/eav/creation/onePage';
import { type AbstractFilterFormController, type BlocksOfFieldsProps, finishTyping } from '@/eav/forms';
import type { PageCreationInputs } from '@/eav/navigation';
import { useWindowSize } from '@/platform/window';
import { ColorTheme, FontSizeStyles, FontStylesInter, GlobalStyles } from '@/theme';
import { BidCreationStore } from './BidCreationStore';
import { DefaultHint } from './DefaultHint';
import { SwitchForm } from './SwitchForm';

const HINT = [
  'В поле Агент указан ответственный за межрегиональные рекомендации по данному городу.',
  'Чтобы узнать точные условия раздела комиссионных, свяжитесь с ним до создания Заявки.',
  'После создания Заявки, он может передать её другому агенту, который и будет отвечать за работу с клиентом.',
  'У вас, как у рекомендателя, останется доступ к этой Заявке даже после совершения сделки.',
] as const;

const customStore = (props: BlocksOfFieldsProps) => new BidCreationStore(props);

/** A bid on one page: for the user, or as a recommendation to another city. */
export default observer(function BidPageCreation(pageProps: PageCreationInputs) {
  const creation = useEavCreation({ pageProps, formGeneratorConfig: BidCreationConfig, customStore });
  const store = creation.creationStore;
  if (!store) return <EavCreationPageWrapper {...creation} title="Создать" />;

  const createLead = async () => {
    await finishTyping();
    if (store.checkRequiredSelected())
      await creation.createCard({ additionalEntity: store.additionalEntity });
  };
  const selected = store.isInterregionalRecommendation;
  const ListHeaderComponent = (
    <View>
      <SwitchForm
        store={{ selected, onSelectedChange: store.onSelectedInternationalChange }}
        appearance={{ placeholder: 'Межрегиональная рекомендация' }}
      />
      <View style={[GlobalStyles.FormBlockSeparator, styles.separator]} />
    </View>
  );
  return (
    <EavCreationPageWrapper
      {...creation}
      title="Создать заявку"
      createCard={createLead}
      around={{ ListHeaderComponent, ...(store.needsCity && { ListFooterComponent: <CityWanted /> }) }}
      viewProps={{
        filterForm: store.filterForm,
        appearance: selected
          ? { additionalFormFlatlistProps: { ItemSeparatorComponent: HintBelowAgent } }
          : {},
      }}
    />
  );
});

const HintBelowAgent = ({ leadingItem }: { leadingItem: AbstractFilterFormController }) =>
  leadingItem.key === EBidFields.agent ? (
    <DefaultHint collapsedText={HINT[0]} expandedText={HINT.join('\n\n')} style={styles.hint} />
  ) : (
    <View style={styles.gap} />
  );

function CityWanted() {
  const { width, height } = useWindowSize();
  return (
    <View>
      <View style={[GlobalStyles.FormBlockSeparator, styles.separator]} />
      <SvgImage name="Handshake" width={width - 50} height={height / 3} style={styles.picture} />
      <Text style={styles.wanted}>Выберите город, в который хотите передать заявку</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  separator: { marginVertical: 8, marginHorizontal: -8 },
  gap: { height: 8 },
  hint: { marginVertical: 8 },
  picture: { alignSelf: 'center' },
  wanted: {
    ...FontStylesInter.Medium,
    ...FontSizeStyles['14_20'],
    padding: 16,
    textAlign: 'center',
    color: ColorTheme.BLACK,
  },
});
