// How the stock lists do when thousands of items are loaded into them.
import type { Browser, Page } from '@playwright/test';
import { session, type House } from '../../e2e/fixtures';
import { startShop, type RunningShop } from '../../shop/server';

const ITEMS = 2000;
const ROUNDS = 5;
const WORDS = ['r', 'ri', 'rin', 'ring', 'rings'];

interface List {
  name: string;
  house: House;
  isGems?: boolean;
  search: string;
}

const lists: List[] = [
  { name: 'Jewellery', house: 'jewellery', search: 'ring' },
  { name: 'Silver', house: 'silver', search: 'ring' },
  { name: 'Gems', house: 'jewellery', isGems: true, search: 'ruby' },
];
