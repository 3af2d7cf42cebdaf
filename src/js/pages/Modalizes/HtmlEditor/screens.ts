import { registerScreens } from '@/services/navigation';

registerScreens({ HtmlEditorModal: () => import('./HtmlEditorModal') });
