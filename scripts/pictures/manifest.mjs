/*
 * Lists what is to be drawn, as two tables that draw.mjs walks from top to bottom. A row of the
 * first names a symbol and a colour, and becomes a small square icon; a row of the second carries
 * a finished SVG with its size in pixels. Rows that differ only by business or by state are spread
 * in from short lists, so one entry there yields several files. The file name is what tells rows
 * apart: the same symbol may appear under many names, but a repeated name would overwrite the
 * earlier picture.
 */
import * as drawn from './illustrations.mjs';

/**
 * The colours go into the SVG's text as they stand, so any CSS colour would do. Two rows may agree
 * in symbol and colour, as add-invoice and add_white do, and still make two files.
 */
const WHITE = '#ffffff';
/**
 * The same ink as the first half of the wordmark in illustrations.mjs.
 */
const INK = '#16202b';
/**
 * For pictures that should stay quiet, among them the unmarked rows of the side menu, whose names
 * end in _w.
 */
const SOFT = '#566473';
/**
 * Also the colour of the jewellery business. illustrations.mjs keeps the same value in a constant
 * that it doesn't export, so a new blue has to be entered in both files.
 */
const BLUE = '#0a7fc6';
/**
 * Sets the gems business apart: home_gems/sales is drawn in it, home_jewels/sales in BLUE, both
 * from the same symbol.
 */
const TEAL = '#0b8a8c';
/**
 * The green of the ticks in the success and stockCheck scenes, where it is written out again.
 */
const GOOD = '#15803d';
/**
 * Between good and bad: the stock that is still pending.
 */
const WARN = '#b45309';
/**
 * Also the red of the badge in the noInternet scene, written out there too. Besides failures and
 * deletion it colours the map pin.
 */
const BAD = '#c2333f';

/**
 * Small pictures: name under assets/imgs/, symbol of the framework's icon set or of symbols.mjs,
 * colour. The app mostly uses them as stencils, in the colour of the text around them.
 */
export const icons = [
  ['active-stock', 'checkmark-circle', GOOD],
  ['active_bell', 'notifications-outline', WHITE],
  ['add-invoice', 'add-outline', WHITE],
  ['add_item', 'bag-add-outline', BLUE],
  ['add_white', 'add-outline', WHITE],
  ['advnce-serch-white', 'options-outline', WHITE],
  ['alarm', 'alarm-outline', SOFT],
  ['back', 'chevron-back-outline', WHITE],
  ['calendr_time', 'calendar-outline', SOFT],
  ['camera', 'camera-outline', BLUE],
  ['cancel-white', 'close-outline', WHITE],
  ['cart-icon', 'cart-outline', WHITE],
  ['cash', 'cash-outline', SOFT],
  ['checked-list', 'checkmark-done-outline', WHITE],
  ['close-red', 'close-circle-outline', BAD],
  ['close_white', 'close-circle-outline', WHITE],
  ['cloud', 'cloud-outline', BLUE],
  ['customer', 'person-outline', SOFT],
  ['customer-white', 'person-outline', WHITE],
  ['delete_red', 'trash-outline', BAD],
  ['delete_white', 'trash-outline', WHITE],
  ['edit-white', 'create-outline', WHITE],
  ['email', 'mail-outline', SOFT],
  ['excel_download', 'xls', WHITE],
  ['eye', 'eye-outline', SOFT],
  ['eye-off', 'eye-off-outline', SOFT],
  ['faild', 'close-circle', BAD],
  ['filter-active', 'filter-on', BLUE],
  ['filter-inactive', 'options-outline', SOFT],
  ['history', 'history', BLUE],
  ['images', 'images-outline', BLUE],
  ['itemedit', 'create-outline', SOFT],
  ['list', 'list-outline', SOFT],
  ['login-white', 'log-in-outline', WHITE],
  ['loss', 'trending-down', BAD],
  ['lost-stock', 'help-circle', BAD],
  ['menu', 'menu-outline', WHITE],
  ['mobile_black', 'call-outline', INK],
  ['next_arrow_circle', 'arrow-forward-circle-outline', WHITE],
  ['no', 'close-circle', BAD],
  ['pdf_download', 'pdf', WHITE],
  ['pending-stock', 'time', WARN],
  ['phone-call', 'call-outline', GOOD],
  ['pin', 'location-sharp', BAD],
  ['profit', 'trending-up', GOOD],
  ['qr-code', 'qr-code-outline', WHITE],
  ['reset', 'key-outline', WHITE],
  ['search', 'search-outline', WHITE],
  ['share', 'share-social-outline', SOFT],
  ['sold-stock', 'pricetag', SOFT],
  ['stone', 'diamond-outline', SOFT],
  ['succes', 'checkmark-circle', GOOD],
  ['update_status_icon', 'swap-horizontal-outline', BLUE],
  ['yes', 'checkmark-circle', GOOD],

  ['jewelry_stock_summary/cost_price', 'pricetag-outline', BLUE],
  ['jewelry_stock_summary/gross_weight', 'scale-outline', BLUE],
  ['jewelry_stock_summary/net_weight', 'speedometer-outline', BLUE],
  ['jewelry_stock_summary/packets', 'cube-outline', BLUE],
  ['jewelry_stock_summary/pieces', 'apps-outline', BLUE],
  ['jewelry_stock_summary/selling_price', 'cash-outline', BLUE],
  ['jewelry_stock_summary/stone_weight', 'diamond-outline', BLUE],

  ['listing_jewels/pending-list', 'time-outline', BLUE],
  ['listing_jewels/quotation-list', 'document-text-outline', BLUE],
  ['listing_jewels/sales-list', 'receipt-outline', BLUE],
  ['listing_jewels/sales-return', 'arrow-undo-outline', BLUE],

  ['report_jewels/categorywisesales', 'pie-chart-outline', BLUE],
  ['report_jewels/customerbalance-sheet', 'wallet-outline', BLUE],
  ['report_jewels/dailysales', 'today-outline', BLUE],
  ['report_jewels/monthlysales', 'calendar-outline', BLUE],
  ['report_jewels/stock_summary', 'cube-outline', BLUE],

  ...['jewels', 'gems'].flatMap(line =>
    [
      ['active_stock', 'diamond-outline'],
      ['add-stock', 'add-outline'],
      ['all_stock', 'albums-outline'],
      ['approvel-return', 'return-down-back-outline'],
      ['create-Approval', 'time-outline'],
      ['create-Quotation', 'document-text-outline'],
      ['listing-report', 'layers-outline'],
      ['reminders-approvel', 'alarm-outline'],
      ['report', 'bar-chart-outline'],
      ['sales', 'receipt-outline'],
      ['sales-reminders', 'receipt-outline'],
      ['stock_check', 'clipboard-outline'],
    ].map(([name, symbol]) => [`home_${line}/${name}`, symbol, line === 'gems' ? TEAL : BLUE]),
  ),

  // The side menu: outlined, and filled in the business's colour for the marked row.
  ['menu_icon/contactUs_w', 'call-outline', SOFT],
  ['menu_icon/guideline_w', 'book-outline', SOFT],
  ['menu_icon/language', 'language-outline', SOFT],
  ['menu_icon/logout_w', 'log-out-outline', SOFT],
  ['menu_icon/profile_b', 'person', BLUE],
  ['menu_icon/profile_w', 'person-outline', SOFT],
  ['menu_icon/jewellery/sales-return_c', 'arrow-undo', BLUE],
  ['menu_icon/jewellery/sales-return_w', 'arrow-undo-outline', SOFT],
  ...[
    ['all_stock', 'albums'],
    ['deshbord', 'grid'],
    ['pending-list', 'time'],
    ['quotation-list', 'document-text'],
    ['sales-list', 'receipt'],
  ].flatMap(([name, symbol]) => [
    [`menu_icon/${name}_w`, `${symbol}-outline`, SOFT],
    [`menu_icon/jewellery/${name}_c`, symbol, BLUE],
    [`menu_icon/gems/${name}_c`, symbol, TEAL],
  ]),
  ...[
    ['active_stock', 'diamond'],
    ['add-stock', 'add-circle'],
    ['approvel-return', 'return-down-back'],
  ].flatMap(([name, symbol]) =>
    [
      ['jewellery', BLUE],
      ['gems', TEAL],
    ].flatMap(([line, colour]) => [
      [`menu_icon/${line}/${name}_w`, `${symbol}-outline`, SOFT],
      [`menu_icon/${line}/${name}_c`, symbol, colour],
    ]),
  ),
];

/**
 * Every scene is drawn on 240 by 180, so a row that uses one needs a size of four to three. 720 by
 * 540 gives three pixels to the unit.
 */
const { scenes } = drawn;
/**
 * Rows are resolved from src/assets/, so the two steps up lead to the project's root and these
 * pictures land outside the web app's assets. They go into scripts/phone/, which phone.ts copies
 * over the native project; a new picture reaches the phone's app after that script has run again.
 */
const IOS = '../../scripts/phone/ios/App/App/Assets.xcassets';
/**
 * Android counts four pixels to the dp in this folder: the launcher's foreground of 432 pixels is
 * 108 dp wide, the message's icon of 96 pixels is 24 dp. Another density would need other sizes in
 * the rows below.
 */
const ANDROID = '../../scripts/phone/android/app/src/main/res/drawable-xxxhdpi';

/** Larger pictures: file under assets/, drawing, width and height in pixels. */
export const illustrations = [
  ['imgs/auth-invalid.png', scenes.invalid, 720, 540],
  ['imgs/empty-cart.png', scenes.emptyCart, 720, 540],
  ['imgs/invoice_list_walkthrough.png', scenes.emptyList, 720, 540],
  ['imgs/no_more_reminder.png', scenes.noReminder, 720, 540],
  ['imgs/no_net.png', scenes.noInternet, 720, 540],
  ['imgs/nothing-found.png', scenes.nothingFound, 720, 540],
  ['imgs/reset-password.png', scenes.password, 720, 540],
  ['imgs/stock_check_walkthrough.png', scenes.stockCheck, 720, 540],
  ['imgs/updateImg.png', scenes.updateAndroid, 720, 540],
  ['imgs/updateIosImg.png', scenes.updateIos, 720, 540],

  ['imgs/logo.png', drawn.logo, 512, 512],
  ['imgs/login.png', drawn.wordmark, 804, 192],
  ['imgs/no-image.png', drawn.noPhotograph, 360, 360],
  ['icon/default_img.png', drawn.photographComing, 360, 360],

  [`${IOS}/AppIcon.appiconset/icon.png`, drawn.appIcon, 1024, 1024],
  [`${IOS}/Splash.imageset/splash.png`, drawn.splash, 2732, 2732],
  [`${ANDROID}/ic_launcher_foreground.png`, drawn.appIconForeground, 432, 432],
  [`${ANDROID}/notification.png`, drawn.messageIcon, 96, 96],
];
