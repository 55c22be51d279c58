const { withAppDelegate } = require('expo/config-plugins');
const { amend } = require('./amend');

const rootViewController = `
/** Its screens would each want a look of their own for the clock; the app's \`StatusBar\` has the say. */
class RootViewController: ExpoRootViewController {
  override var childForStatusBarStyle: UIViewController? { nil }
  override var childForStatusBarHidden: UIViewController? { nil }
}
`;

const creation = `
  override func createRootViewController() -> UIViewController {
    return RootViewController()
  }
`;

/** Lets the app's \`StatusBar\` colour and hide an iPhone's clock: since iOS 27 only view controllers can. */
module.exports = config =>
  withAppDelegate(
    withAppDelegate(config, amend(/$/, rootViewController)),
    amend(/(?<=class ReactNativeDelegate: .*\n(?: *\/\/.*\n)?)/, creation),
  );
