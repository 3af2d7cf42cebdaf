import { contractCreation } from '@/configs/contract/creation';
import { NavigationService } from '@/services/navigation';
import { creationScreen } from '../entities/creationScreen';

export default creationScreen({
  ...contractCreation,
  title: 'Создать документ',
  // Several documents have no one card to open.
  onSuccess: ({ rootComponentId, componentId }) =>
    void (rootComponentId ? NavigationService.popTo(rootComponentId) : NavigationService.pop(componentId)),
});
