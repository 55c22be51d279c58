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
    },
    {
      ...shared,
      preset: 'jest-expo/android',
      testMatch: ['**/*.phone.test.tsx'],
      transform: bundledFor('android'),
      resolver: 'react-native-worklets/jest/resolver.js',
    },
  ],
};
