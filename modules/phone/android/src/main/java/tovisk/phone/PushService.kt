package tovisk.phone

import android.content.Intent
import android.util.Log
import expo.modules.notifications.service.ExpoFirebaseMessagingService
import org.json.JSONObject

private const val CHANNEL = "gcm.n.android_channel_id"
private const val CHANNEL_BY_OLD_NAME = "gcm.notification.android_channel_id"

/**
 * While the app is not in front, Android shows push messages by itself. One that names no channel would
 * come without the sound of its kind, so it is given the channel that the app would choose.
 */
class PushService : ExpoFirebaseMessagingService() {
  private fun channelFor(type: String?): String {
    val channels = assets.open("pushChannels.json").bufferedReader().use { it.readText() }
    return JSONObject(channels).optString(type ?: "", "misc")
  }

  override fun handleIntent(intent: Intent) {
    try {
      if (!intent.hasExtra(CHANNEL) && !intent.hasExtra(CHANNEL_BY_OLD_NAME))
        intent.putExtra(CHANNEL, channelFor(intent.getStringExtra("type")))
    } catch (e: Throwable) {
      // An alarm with the wrong sound is better than none.
      Log.w("Tovisk", "No channel could be chosen", e)
    }
    super.handleIntent(intent)
  }
}
