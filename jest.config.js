module.exports = {
  preset: 'jest-expo/web',
  roots: ['<rootDir>/src', '<rootDir>/backend', '<rootDir>/scripts'],
  setupFiles: ['fake-indexeddb/auto'],
  transformIgnorePatterns: [
    '/node_modules/(?!(.pnpm|react-native|@react-native|@react-native-community|expo|@expo|@expo-google-fonts|react-navigation|@react-navigation|react-native-svg|@gorhom|idb-keyval|supercluster|kdbush|maplibre-gl))',
  ],
};
