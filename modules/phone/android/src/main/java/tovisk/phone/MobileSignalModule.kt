package tovisk.phone

import android.content.Context
import android.os.Bundle
import android.os.Handler
import android.os.Looper
import android.telephony.PhoneStateListener
import android.telephony.SignalStrength
import android.telephony.TelephonyManager
import android.util.Log
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Tells how strong the mobile network is, from 0 to 4, at first and whenever that changes. */
// The listener is deprecated, but its replacement needs Android 12.
@Suppress("DEPRECATION", "OVERRIDE_DEPRECATION")
class MobileSignalModule : Module() {
  private val mainThread = Handler(Looper.getMainLooper())
  private var listener: PhoneStateListener? = null

  /**
   * Runs a step on the main thread: a listener answers on the thread that makes it, which needs a message
   * queue. A phone may forbid the listener, and the app may be ending: a missing signal is no reason for a
   * crash.
   */
  private fun onMainThread(step: () -> Unit) {
    mainThread.post {
      try {
        step()
      } catch (e: Exception) {
        Log.w("Tovisk", "The mobile signal can't be read", e)
      }
    }
  }

  private fun listen(events: Int) {
    val service = appContext.reactContext?.getSystemService(Context.TELEPHONY_SERVICE)
    (service as? TelephonyManager)?.listen(listener, events)
  }

  private fun start() {
    listener = object : PhoneStateListener() {
      override fun onSignalStrengthsChanged(signalStrength: SignalStrength) = onMainThread {
        sendEvent("SignalStrengthChanged", Bundle().apply { putInt("strength", signalStrength.level) })
      }
    }
    listen(PhoneStateListener.LISTEN_SIGNAL_STRENGTHS)
  }

  private fun stop() {
    if (listener != null) listen(PhoneStateListener.LISTEN_NONE)
    listener = null
  }

  override fun definition() = ModuleDefinition {
    Name("MobileSignal")

    Events("SignalStrengthChanged")

    OnStartObserving {
      onMainThread { start() }
    }

    OnStopObserving {
      onMainThread { stop() }
    }

    OnDestroy {
      onMainThread { stop() }
    }
  }
}
