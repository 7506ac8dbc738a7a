/*
 * Pins down the requests of `GlobalApiService` as a table. Each row gives an operation, its
 * arguments and the text of the request expected from it: verb, path, then query or form fields.
 */
import { testRequests } from '../request-cases';
import { GlobalApiService } from './global-api-service';

// Null is treated in two ways: as `q` it vanishes from the query, while as `device_token` it is
// sent as an empty form field. The options of `checkVersion` and `loginUser` leave no mark in
// their rows, so a change to those wouldn't show in the expected text.
testRequests(GlobalApiService, [
  ['checkVersion', [], 'GET /checkVersion'],
  [
    'loginUser',
    [
      {
        username: 'asha',
        password: 'p&q',
        device_type: 'android',
        device_id: 'D1',
        device_token: null,
      },
    ],
    `POST /users/loginAPI.json User[username]=asha User[password]=p&q User[device_type]=android
     User[device_id]=D1 User[device_token]=`,
  ],
  ['logoutUser', [], 'GET /users/logout.json'],
  [
    'changePassword',
    [{ old_password: 'old', password: 'new', conforrmpassword: 'new' }],
    `POST /users/changePassword.json User[old_password]=old User[password]=new
     User[conforrmpassword]=new`,
  ],
  ['getCustomerInfo', [7], 'GET /customer/customerInfo.json?customer_id=7'],
  [
    'getCustomerList',
    [2, null, 'no'],
    'GET /customer/select2List.json?type=Category&page=2&need_paging=no',
  ],
  [
    'getCustomerList',
    [1, "O'Neil (2)", 'no'],
    'GET /customer/select2List.json?type=Category&page=1&need_paging=no&q=O%27Neil%20%282%29',
  ],
  ['getCustomerTerms', [7], 'GET /customer/customerTerms.json?customer_id=7 silent'],
  [
    'getCustomerBalanceReport',
    [{ date: '2024-3-05', customer_id: 7, type: 'pdf:download' }, ''],
    'GET /customer/customerBalance.json?page=&start_date=2024-3-05&customer_id=7&type=pdf%3Adownload&limit= silent',
  ],
  ['reminderCount', [], 'GET /dashboard/getCount.json silent'],
]);
