import { registerScreens } from '@/services/navigation';

registerScreens(
  {
    EavModelEditPage: () => import('./EavModelEditPage'),
    EavModelFormsEditPage: () => import('./EavModelFormsEditPage'),
  },
  'forms',
);
