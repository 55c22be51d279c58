module.exports = {
  preset: 'jest-expo/web',
  roots: ['<rootDir>/src', '<rootDir>/backend', '<rootDir>/scripts'],
  // As the bundler does for the app, the React compiler included.
  transform: {
    '\\.[jt]sx?$': [
      'babel-jest',
      { caller: { name: 'metro', bundler: 'jest', platform: 'web', supportsReactCompiler: true } },
    ],
  },
  setupFiles: ['fake-indexeddb/auto'],
  transformIgnorePatterns: [
    '/node_modules/(?!(.pnpm|react-native|@react-native|@react-native-community|expo|@expo|@expo-google-fonts|react-navigation|@react-navigation|react-native-svg|@gorhom|idb-keyval|supercluster|kdbush|point-in-polygon-hao|maplibre-gl))',
  ],
};
