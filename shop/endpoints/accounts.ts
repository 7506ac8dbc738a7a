/*
 * Answers the app's requests about logging in and out, the password and the version on offer. The
 * handlers in `beforeLogin` are typed without a token and a user, since there is no login yet,
 * while those in `accounts` can use both. A handler either returns its answer or throws a
 * `Refusal` that says what was wrong; what lasts between requests is kept in the shop.
 */
import type { LoginAnswer, VersionAnswer } from '../../src/app/api/company/global-api-service';
import { versions } from '../../src/app/core/versions';
import type { Ask, Endpoints } from '../http/ask';
import { timeZone } from '../model/clock';
import { COMPANY } from '../model/company';
import { CURRENCIES } from '../model/money';
import { Refusal } from '../model/refusal';

/** What the app asks before anybody is logged in. */
export const beforeLogin: Endpoints<Omit<Ask, 'token' | 'user'>> = {
  'POST /users/loginAPI.json': ({ shop, form, address }): LoginAnswer => {
    const sent = form.record('User');
    const login = shop.users.logIn(sent.text('username'), sent.text('password'));
    if (!login) {
      throw new Refusal('Username or password is wrong.');
    }
    const { username, jewelleryType } = login.user;
    const [{ currency_code, currency_name, unicode }] = CURRENCIES;
    return {
      auth_token: login.token,
      user_data: { User: { username }, Location: { id: 1, time_zone: timeZone() } },
      currency_data: { Currency: { currency_code, currency_name, unicode, code: currency_code } },
      basics: { ...shop.basics, jewellery_type: jewelleryType },
      site_info: { ...COMPANY, logo_thumb: `${address}/pictures/logo` },
    };
  },

  'GET /checkVersion': ({ shop: { offeredVersion } }): VersionAnswer => {
    // Without an offered version, the app hears its own versions with visibility 0; an offered one
    // is told for both platforms, with 1.
    const offered = offeredVersion ? 1 : 0;
    return {
      current_app_version: {
        android: offeredVersion ?? versions.android,
        android_visibility: offered,
        ios: offeredVersion ?? versions.ios,
        ios_visibility: offered,
      },
    };
  },
};

export const accounts: Endpoints = {
  'GET /users/logout.json': ({ shop, token }) => {
    shop.users.end(token);
    return { message: 'Logged out.' };
  },

  'POST /users/changePassword.json': ({ user, form }) => {
    const sent = form.record('User');
    const password = sent.text('password');
    if (sent.text('old_password') !== user.password) {
      throw new Refusal('The old password is wrong.');
    }
    // Two empty passwords are equal, so the first condition has to refuse them. Both checks come
    // before the change: a refusal leaves the old password as it was.
    if (!password || password !== sent.text('conforrmpassword')) {
      throw new Refusal('Please enter the new password twice.');
    }
    user.password = password;
    return { message: 'Password changed successfully.' };
  },
};
