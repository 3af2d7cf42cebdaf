import type { Page } from '@playwright/test';
import { openStory } from './journey';

/** The page of the development environment's catalogue that opens the creation of every application. */
export async function openCreations(page: Page) {
  await openStory(page, 'Creation');
}
