package tovisk.phone

import android.content.Intent
import android.util.Log
import expo.modules.notifications.service.ExpoFirebaseMessagingService
import java.io.File
import org.json.JSONObject

private const val MESSAGE = "com.google.android.c2dm.intent.RECEIVE"
private const val CHANNEL = "gcm.n.android_channel_id"
private const val CHANNEL_BY_OLD_NAME = "gcm.notification.android_channel_id"

/** While the app is not in front, Android shows push messages by itself, as this service hands them on. */
class PushService : ExpoFirebaseMessagingService() {
  /** The app lays this file down when its user signs out: the backend may not have heard of that. */
  private fun isForFormerUser(intent: Intent) =
    intent.action == MESSAGE && File(filesDir, "push-token-dropped").exists()

  /** A message that names no channel would come without the sound of its kind. */
  private fun chooseChannel(intent: Intent) {
    if (intent.hasExtra(CHANNEL) || intent.hasExtra(CHANNEL_BY_OLD_NAME)) return
    val channels = assets.open("pushChannels.json").bufferedReader().use { it.readText() }
    intent.putExtra(CHANNEL, JSONObject(channels).optString(intent.getStringExtra("type") ?: "", "misc"))
  }

  override fun handleIntent(intent: Intent) {
    try {
      if (isForFormerUser(intent)) return
      chooseChannel(intent)
    } catch (e: Throwable) {
      // An alarm with the wrong sound is better than none.
      Log.w("Tovisk", "The push message is handed on as it came", e)
    }
    super.handleIntent(intent)
  }
}
