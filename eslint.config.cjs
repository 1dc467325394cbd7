const { defineConfig } = require('eslint/config');
const expo = require('eslint-config-expo/flat');

module.exports = defineConfig([
  { ignores: ['dist/**', 'node_modules/**', '.expo/**', 'assets/**'] },
  expo,
  {
    files: ['**/*.{ts,tsx}'],
    rules: {
      '@typescript-eslint/no-explicit-any': 'error',
      'no-restricted-syntax': [
        'error',
        {
          // Inside `declare module` an interface is the only way to add to a map of types.
          selector: ':matches(Program, ExportNamedDeclaration) > TSInterfaceDeclaration',
          message: 'Write a type. Only declarations that merge need an interface.',
        },
      ],
      'import/no-default-export': 'error',
      // The compiler knows what a module exports, and knows it faster.
      'import/namespace': 'off',
      'no-console': 'error',
      // A constant and the type of its values share a name; TypeScript refuses real repetitions.
      '@typescript-eslint/no-redeclare': 'off',
    },
  },
  { files: ['house/**', 'scripts/**', 'e2e/**', 'bench/**'], rules: { 'no-console': 'off' } },
  {
    // Only the design system draws with the toolkit's raw text and press components.
    files: ['src/**/*.tsx'],
    ignores: ['src/ui/**', 'src/platform/**'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          paths: [
            {
              name: 'react-native',
              importNames: [
                'Text',
                'TextInput',
                'Pressable',
                'TouchableOpacity',
                'Alert',
                'Linking',
              ],
              message: 'Use the design system (src/ui) or the device layer (src/platform).',
            },
          ],
        },
      ],
    },
  },
]);
