import { action, computed, makeObservable, observable } from 'mobx';
import { MmkvStorageService } from '@/platform/keyValue';
import { type AppRouteEntry, type AppRouteIcon, AppRoutesDictionary } from '@/services/navigation';
import { onSignOut } from '@/services/session';
import { ADDITIONAL_MENU_ITEMS, type MenuEntry } from './menuItems';

export interface MenuItem {
  title: string;
  iconName: AppRouteIcon;
  /** The list screen. */
  routName: AppRouteEntry['listDetail']['componentName'];
  isNew: boolean;
  key: string;
  isFavorite: boolean;
  /** The time at which a favourite was added. For other sections, their index in the table. */
  order: number;
}

interface FavoriteRecord {
  dateTime: number;
}

/** The menu's sections that match the search, favourites first. A sign-out does not clear the favourites. */
export class MainMenuService {
  menu_items: readonly MenuEntry[] = [];
  searchText = '';
  readonly favoriteKeysCache = new MmkvStorageService<FavoriteRecord>({ storageName: 'FAVORITE_ITEMS_NAME' });
  readonly favoriteKeys = observable.map<string, FavoriteRecord>(this.favoriteKeysCache.entries(), {
    deep: false,
  });

  constructor(private now = Date.now) {
    makeObservable(this, {
      menu_items: observable.ref,
      searchText: observable,
      preparedMenuItems: computed,
      additionalMenuItems: computed,
      menuItems: computed,
      setMenuItems: action.bound,
      setSearchText: action.bound,
      makeFavorite: action.bound,
      removeFromFavorites: action.bound,
      clear: action.bound,
    });
  }

  get preparedMenuItems(): MenuItem[] {
    return this.prepareItems(this.menu_items);
  }

  get additionalMenuItems(): MenuItem[] {
    return this.prepareItems(ADDITIONAL_MENU_ITEMS);
  }

  get menuItems(): MenuItem[] {
    const wanted = this.searchText.toUpperCase();
    return this.preparedMenuItems.filter(({ title }) => title.toUpperCase().includes(wanted));
  }

  setMenuItems(entries: readonly MenuEntry[]) {
    this.menu_items = entries;
  }

  setSearchText(text: string) {
    this.searchText = text;
  }

  makeFavorite(alias: string) {
    const record = { dateTime: this.now() };
    this.favoriteKeys.set(alias, record);
    this.favoriteKeysCache.set(alias, record);
  }

  removeFromFavorites(alias: string) {
    this.favoriteKeys.delete(alias);
    this.favoriteKeysCache.delete(alias);
  }

  prepareItems(entries: readonly MenuEntry[]): MenuItem[] {
    const items = entries.flatMap(({ key, isNew }, place): MenuItem[] => {
      const route = AppRoutesDictionary.get(key);
      if (!route) return [];
      const { title, alias } = route.applicationInfo;
      const favorite = this.favoriteKeys.get(alias);
      return [
        {
          title,
          iconName: route.icon,
          routName: route.listDetail.componentName,
          isNew,
          key: alias,
          isFavorite: Boolean(favorite),
          order: favorite ? (favorite.dateTime ?? 0) : place,
        },
      ];
    });
    const favorites = items.filter(({ isFavorite }) => isFavorite).sort((a, b) => a.order - b.order);
    return [...favorites, ...items.filter(({ isFavorite }) => !isFavorite)];
  }

  clear() {
    this.favoriteKeys.clear();
    this.favoriteKeysCache.clearAll();
  }
}

export const mainMenuService = new MainMenuService();
// Whoever signs in next would find no sections.
onSignOut('typed', () => mainMenuService.setSearchText(''));
