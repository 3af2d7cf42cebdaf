import { EavCreationPageWrapper, type OnePageConfig, useEavCreation } from '@/eav/creation/onePage';
import type { PageCreationInputs } from '@/eav/navigation';
import type { ScreenProps } from '@/services/navigation';

type Inputs = PageCreationInputs & ScreenProps;

interface CreationScreen extends OnePageConfig {
  title: string;
  /** "wrapper" shows a plain title until the form is loaded. */
  layout?: 'default' | 'wrapper';
  /** Called instead of opening the new record's card. */
  onSuccess?: (inputs: Inputs) => void;
}

/** The screen that creates an application's records on one page. */
export const creationScreen = ({ title, layout, onSuccess, ...config }: CreationScreen) =>
  function PageCreation(inputs: Inputs) {
    const creation = useEavCreation({
      ...config,
      pageProps: inputs,
      onSuccess: onSuccess && (() => onSuccess(inputs)),
    });
    return (
      <EavCreationPageWrapper
        {...creation}
        title={layout === 'wrapper' && !creation.creationStore ? 'Создать' : title}
      />
    );
  };
