import { bootstrapApplication } from '@angular/platform-browser';
import { MyApp } from './app/app';
import { providers } from './app/providers';
import { StartUp } from './app/start-up';

bootstrapApplication(MyApp, { providers })
  .then(({ injector }) => injector.get(StartUp).run())
  .catch(reportError);
