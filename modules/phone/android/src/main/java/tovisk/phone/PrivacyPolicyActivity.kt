package tovisk.phone

import android.app.Activity
import android.content.Intent
import android.net.Uri
import android.os.Bundle
import android.util.Log
import org.json.JSONObject

/** Opens the address that the build was given as `PRIVACY_URL`, and shows nothing itself. */
class PrivacyPolicyActivity : Activity() {
  override fun onCreate(savedInstanceState: Bundle?) {
    super.onCreate(savedInstanceState)
    try {
      // Where expo-constants lays the app's configuration.
      val config = assets.open("app.config").bufferedReader().use { it.readText() }
      val address = JSONObject(config).getJSONObject("extra").getString("PRIVACY_URL")
      startActivity(Intent(Intent.ACTION_VIEW, Uri.parse(address)))
    } catch (e: Exception) {
      Log.w("Tovisk", "The privacy policy could not be opened", e)
    }
    finish()
  }
}
