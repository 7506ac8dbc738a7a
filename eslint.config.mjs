import { readdirSync } from 'node:fs';
import eslint from '@eslint/js';
import angular from 'angular-eslint';
import { createTypeScriptImportResolver } from 'eslint-import-resolver-typescript';
import { importX } from 'eslint-plugin-import-x';
import { defineConfig, globalIgnores } from 'eslint/config';
import tseslint from 'typescript-eslint';

const folders = readdirSync('src/app').filter(name => !name.includes('.'));
// Each of these builds on those before it. All other folders are families: they build on all of
// these, not on one another, since a family's pages are opened through pages.ts.
const floors = ['core', 'api', 'ui', 'goods', 'documents'];
const zones = folders.flatMap(folder => {
  const floor = floors.indexOf(folder);
  const allowed = floor < 0 ? [...floors, folder] : floors.slice(0, floor + 1);
  const from = folders.filter(name => !allowed.includes(name)).map(name => `src/app/${name}`);
  return from.length > 0 ? [{ target: `src/app/${folder}`, from }] : [];
});
// What these bring along would load before the first page.
const heavy = [
  {
    name: '@ionic/angular',
    allowTypeImports: true,
    message: "Import each part by its own path, as '@ionic/angular/ion-input'.",
  },
  { name: '@ionic/angular/ion-back-button', message: 'ui/parts.ts has one without a router.' },
];
const restricted = ['@angular/common/http', '@angular/router', '@capacitor/*'];

export default defineConfig(
  globalIgnores(['.angular', 'android', 'dist', 'ios', '**/*.mjs']),
  {
    files: ['**/*.ts'],
    extends: [
      eslint.configs.recommended,
      tseslint.configs.strictTypeChecked,
      tseslint.configs.stylisticTypeChecked,
      angular.configs.tsRecommended,
    ],
    plugins: { 'import-x': importX },
    settings: {
      ...importX.flatConfigs.typescript.settings,
      'import-x/resolver-next': [createTypeScriptImportResolver()],
    },
    processor: angular.processInlineTemplates,
    languageOptions: { parserOptions: { projectService: true } },
    rules: {
      'no-console': ['error', { allow: ['debug'] }],
      eqeqeq: 'error',
      'max-lines': ['error', 300],
      'import-x/no-restricted-paths': ['error', { zones }],
      '@angular-eslint/prefer-on-push-component-change-detection': 'off',
      '@typescript-eslint/no-restricted-imports': ['error', { paths: heavy }],
      '@typescript-eslint/no-extraneous-class': ['error', { allowWithDecorator: true }],
      '@typescript-eslint/restrict-template-expressions': ['error', { allowNumber: true }],
    },
  },
  {
    // A test is as long as it needs to be, and so are its cases and helpers, and the table of pages.
    files: ['**/*.spec.ts', '**/*{cases,testing}.ts', 'e2e/**', 'src/app/pages.ts'],
    rules: { 'max-lines': 'off' },
  },
  { files: ['{scripts,shop}/**/*.ts'], rules: { 'no-console': 'off' } }, // Developers read it.
  // The page of a business hands its base what is its own: descriptors, not services.
  { files: ['src/app/**/*-form.ts'], rules: { '@angular-eslint/prefer-inject': 'off' } },
  {
    files: ['src/app/*/**/*.ts'],
    ignores: ['src/app/{api,core}/**'],
    // Requests live in api/; core/ wraps the plugins and opens the pages.
    rules: { 'no-restricted-imports': ['error', { patterns: restricted }] },
  },
  {
    files: ['src/app/**/*.html'],
    extends: [angular.configs.templateRecommended, angular.configs.templateAccessibility],
    rules: {
      '@angular-eslint/template/prefer-self-closing-tags': 'error',
      // A text stands in a template as a key for the text pipe, never as it is.
      '@angular-eslint/template/i18n': ['error', { checkId: false, checkAttributes: false }],
      'no-restricted-syntax': [
        'error',
        {
          selector:
            'TextAttribute[name=/^(alt|aria-label|header|label|loadingText|placeholder|title)$/][value=/[a-z]/i]',
          message: 'Bind it through the text pipe.',
        },
      ],
    },
  },
);
