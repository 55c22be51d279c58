const shared = {
  testRunner: '<rootDir>/scripts/jestRunner.js',
  roots: ['<rootDir>/src', '<rootDir>/backend', '<rootDir>/scripts'],
  transformIgnorePatterns: [
    '/node_modules/(?!(.pnpm|react-native|@react-native|@react-native-community|expo|@expo|@expo-google-fonts|react-navigation|@react-navigation|react-native-svg|@gorhom|idb-keyval|supercluster|kdbush|point-in-polygon-hao|maplibre-gl|react-redux|@reduxjs|immer|reselect|redux))',
  ],
};

/** As the bundler does for the app, the React compiler included. */
const bundledFor = platform => ({
  '\\.[jt]sx?$': [
    'babel-jest',
    { caller: { name: 'metro', bundler: 'jest', platform, supportsReactCompiler: true } },
  ],
});

module.exports = {
  projects: [
    {
      ...shared,
      preset: 'jest-expo/web',
      testPathIgnorePatterns: ['/node_modules/', '\\.phone\\.test\\.tsx$'],
      transform: bundledFor('web'),
      setupFiles: ['fake-indexeddb/auto'],
      // Else Expo sets a trap there for the phones' React Native, and its own next start falls into it.
      globals: { __fbBatchedBridgeConfig: {} },
      moduleNameMapper: {
        // Under its old name, which the bundler translates, too.
        '^@react-native/assets-registry/registry$': require.resolve(
          'react-native-web/asset-registry',
        ),
        // The backend runs in Node, also beside a page.
        '^ws$': require.resolve('ws'),
      },
    },
    {
      ...shared,
      preset: 'jest-expo/android',
      testMatch: ['**/*.phone.test.tsx'],
      transform: bundledFor('android'),
      setupFiles: ['react-native-gesture-handler/jestSetup'],
      resolver: 'react-native-reanimated/jest/resolver.js',
      moduleNameMapper: {
        '^react-native-worklets$': 'react-native-worklets/src/mock',
      },
    },
  ],
};
