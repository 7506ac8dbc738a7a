/*
 * Starts the app, shows the first page, then runs the start-up.
 */
import { bootstrapApplication } from '@angular/platform-browser';
import { MyApp } from './app/app';
import { FirstPage } from './app/first-page';
import { providers } from './app/providers';
import { StartUp } from './app/start-up';

bootstrapApplication(MyApp, { providers })
  .then(async ({ injector }) => {
    // A failure here is reported on its own, so the start-up still runs.
    await injector.get(FirstPage).show().catch(reportError);
    await injector.get(StartUp).run();
  })
  .catch(reportError);
