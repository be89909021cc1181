const { defineConfig, globalIgnores } = require('eslint/config');
const expo = require('eslint-config-expo/flat');

/** For what the kit has in a form that fits the app. */
const notFromReactNative = (name, message) => ({
  selector: `ImportDeclaration[source.value='react-native'] > ImportSpecifier[imported.name='${name}']`,
  message,
});
const TEXT = notFromReactNative(
  'Text',
  "It knows nothing of the app's typeface. Use the Text of the components.",
);
const RADII = {
  selector: "Property[key.name='borderRadius'] > Literal[value=/^(3|4|5|7|8|9|10|16|17)$/]",
  message: 'Such corners have a name: RADIUS of the tokens.',
};
const PRESSABLE = notFromReactNative(
  'Pressable',
  'A press on it may not show. Use the Touchable of the components.',
);

const CLOCK = {
  selector:
    "CallExpression[callee.object.name='Date'][callee.property.name='now'], NewExpression[callee.name='Date'][arguments.length=0]",
  message: "A device's clock may be off. Take serverNow, or useNow for what is drawn.",
};

const GO_BACK = {
  selector: "CallExpression[callee.object.name='navigation'][callee.property.name='goBack']",
  message:
    'Another page would close if the person has left this one. Use leave of core/navigation.',
};

const POP = {
  selector: "CallExpression[callee.property.name='navigate'] Property[key.name='pop']",
  message: 'Whoever returns to a page takes returnTo of the NavigationService.',
};

const BARE_PATH = {
  selector:
    "CallExpression[callee.object.name='ApiService'] > TemplateLiteral > :matches(Identifier, MemberExpression)",
  message:
    'Such text could lead a request elsewhere. Write path`…`, and query for what follows "?".',
};

module.exports = defineConfig([
  globalIgnores(['build/', 'coverage/', 'android/', 'ios/', '.expo/']),
  ...expo,
  { linterOptions: { reportUnusedDisableDirectives: 'error' } },
  {
    files: ['**/*.ts', '**/*.tsx'],
    rules: {
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/ban-ts-comment': 'error',
      // The type check knows better and is run anyway.
      'import/no-unresolved': 'off',
      'import/namespace': 'off',
      'import/export': 'off',
      'import/no-named-as-default-member': 'off',
      // `const UserRole = {...}` and its type may share a name.
      '@typescript-eslint/no-redeclare': 'off',
      'import/order': [
        'error',
        {
          groups: ['builtin', 'external', 'internal', 'parent', 'sibling'],
          pathGroups: [{ pattern: '{@,@configs}/**', group: 'internal' }],
          pathGroupsExcludedImportTypes: [],
          alphabetize: { order: 'asc', caseInsensitive: true },
        },
      ],
      // Empty where they are declared: each slice, screen and kind of record adds its own line.
      '@typescript-eslint/no-empty-object-type': [
        'error',
        { allowWithName: '^(RootState|ScreenParams|Records)$' },
      ],
    },
  },
  {
    files: ['src/**/*.ts', 'src/**/*.tsx'],
    rules: {
      'no-console': ['error', { allow: ['warn', 'error'] }],
      'no-restricted-imports': [
        'error',
        {
          paths: [
            {
              name: 'phosphor-react-native',
              message:
                "It brings thousands of icons. Import one from 'phosphor-react-native/src/icons/NAME'.",
            },
            {
              name: 'react-native',
              importNames: ['Alert'],
              message: 'It does nothing in a browser. Use the dialog of the components.',
            },
          ],
        },
      ],
    },
  },
  {
    files: ['jest.setup.js', '**/*.test.ts', '**/*.test.tsx'],
    languageOptions: { globals: { jest: 'readonly', afterAll: 'readonly' } },
  },
  {
    // Whatever an import names nothing of, the bundler leaves out of the web app.
    files: ['src/**/*.ts', 'src/**/*.tsx'],
    ignores: ['**/*.test.ts', '**/*.test.tsx', '**/*.d.ts'],
    rules: { 'import/no-unassigned-import': 'error' },
  },
  {
    files: ['src/{components,features,shell}/**/*.tsx'],
    ignores: ['src/components/Text.tsx', '**/*.test.tsx'],
    rules: { 'no-restricted-syntax': ['error', TEXT, RADII] },
  },
  {
    files: ['src/features/**/*.tsx'],
    ignores: ['**/*.test.tsx'],
    rules: { 'no-restricted-syntax': ['error', TEXT, PRESSABLE, RADII, CLOCK, GO_BACK, POP] },
  },
  {
    files: ['src/features/**/*.ts'],
    ignores: ['**/*.test.ts'],
    rules: { 'no-restricted-syntax': ['error', CLOCK, GO_BACK, BARE_PATH] },
  },
  {
    // Each of these files is the inside of a function.
    files: ['e2e/phone/device/**/*.js'],
    languageOptions: { globals: { phone: 'writable', host: 'readonly' } },
  },
  {
    files: ['*.js', '*.cjs', '**/*.mjs'],
    languageOptions: { globals: { process: 'readonly', __dirname: 'readonly' } },
  },
]);
