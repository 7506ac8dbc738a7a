/*
 * Opens the shop with the given settings, then prints its address and either the configured shop
 * server or the logins of the shop's users. A start that fails ends the process, so the later
 * lines can count on a shop.
 */
import { chosenSettings } from '../scripts/environment';
import { startShop } from './server';

/** `npx tsx shop/main.ts`, with these settings from the environment. */
const { PORT = '4300', SHOP_TODAY, SHOP_LARGE, SHOP_NEW_VERSION } = process.env;
const { shopServer } = chosenSettings;

const { address, shop } = await startShop({
  port: Number(PORT),
  server: shopServer,
  today: SHOP_TODAY,
  isLarge: Boolean(SHOP_LARGE),
  newVersion: SHOP_NEW_VERSION,
}).catch((failure: unknown) => {
  // A taken port gets a hint; any other failure is printed as it came.
  const isTaken = (failure as NodeJS.ErrnoException).code === 'EADDRINUSE';
  console.error(isTaken ? `Port ${PORT} is taken; PORT sets another one.` : failure);
  process.exit(1);
});
console.log(`LustreLink: ${address}`);
if (shopServer) {
  console.log(`Shop server: ${shopServer}`);
} else {
  for (const { username, password } of shop.users.all) {
    console.log(`Login: ${username} / ${password}`);
  }
}
