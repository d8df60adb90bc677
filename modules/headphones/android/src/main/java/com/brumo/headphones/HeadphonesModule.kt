package com.brumo.headphones

import android.content.BroadcastReceiver
import android.content.Context
import android.content.Intent
import android.content.IntentFilter
import android.media.AudioManager
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/**
 * Sends an event when the headphones are disconnected and sound would come out of the loudspeaker. expo-video
 * doesn't pause by itself.
 */
class HeadphonesModule : Module() {
  private val receiver = object : BroadcastReceiver() {
    override fun onReceive(context: Context, intent: Intent) = sendEvent("unplugged")
  }

  override fun definition() = ModuleDefinition {
    Name("Headphones")
    Events("unplugged")

    OnCreate {
      appContext.reactContext?.registerReceiver(receiver, IntentFilter(AudioManager.ACTION_AUDIO_BECOMING_NOISY))
    }
    OnDestroy { appContext.reactContext?.unregisterReceiver(receiver) }
  }
}
