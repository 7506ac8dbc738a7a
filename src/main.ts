import { bootstrapApplication } from '@angular/platform-browser';
import { MyApp } from './app/app';
import { providers } from './app/providers';

bootstrapApplication(MyApp, { providers }).catch(reportError);
