const { withAppDelegate } = require('expo/config-plugins');
const { amend } = require('./amend');

const start = `
    // React Native starts with the first scene. An iPhone that wakes the ended app, so that it goes on
    // tracking, shows none: then it starts without. Where it runs already, this does nothing.
    DispatchQueue.main.async {
      factory.rootViewFactory.initializeReactHost(
        launchOptions: nil,
        bundleConfiguration: factory.bundleConfiguration,
        devMenuConfiguration: factory.devMenuConfiguration ?? RCTDevMenuConfiguration.default()
      )
    }
`;

/** Runs the app also on an iPhone that has ended it and wakes it in the background. */
module.exports = config =>
  withAppDelegate(config, amend(/(?<=reactNativeFactory = factory\n)/, start));
