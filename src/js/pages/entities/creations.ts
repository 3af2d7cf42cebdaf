import { contractCreation } from '@/configs/contract/creation';
import { dealCreation } from '@/configs/deal/creation';
import { NavigationService } from '@/services/navigation';
import { creationScreen } from './creationScreen';

export const DealsPageCreation = creationScreen({ ...dealCreation, title: 'Создать сделку' });

export const ContractPageCreation = creationScreen({
  ...contractCreation,
  title: 'Создать документ',
  // Several documents have no one card to open.
  onSuccess: ({ rootComponentId, componentId }) =>
    void (rootComponentId ? NavigationService.popTo(rootComponentId) : NavigationService.pop(componentId)),
});
