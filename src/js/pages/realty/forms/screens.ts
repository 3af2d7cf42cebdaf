import { registerScreens } from '@/services/navigation';

registerScreens({
  ObjectRealtyCreation: () => import('./ObjectRealtyCreation'),
  ObjectRealtyEdit: () => import('./ObjectRealtyEdit'),
});
