package com.brumo.ridenotification

import android.app.Notification
import android.app.NotificationManager
import android.app.PendingIntent
import android.content.Context
import android.content.Intent
import android.net.Uri
import android.os.Build
import expo.modules.kotlin.functions.Coroutine
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import kotlinx.coroutines.delay

/**
 * Changes the notification that expo-location shows while it follows the device. That package can change it only while
 * the application is in front, and only by beginning the search for positions anew.
 */
class RideNotificationModule : Module() {
  private data class Words(val title: String, val body: String?, val runningSince: Double?, val link: String)

  private var latest: Words? = null

  override fun definition() = ModuleDefinition {
    Name("RideNotification")

    // Gives whether there was a notification to change.
    AsyncFunction("describe") Coroutine { task: String, title: String, body: String?, runningSince: Double?, link: String ->
      latest = Words(title, body, runningSince, link)
      var isDone = false
      var tries = 0
      // Android may show the notification of a new service ten seconds late.
      while (!isDone && tries < 50) {
        if (tries > 0) delay(250)
        tries += 1
        isDone = change(task)
      }
      isDone
    }

    // JavaScript's own timers stand still while the application is behind. The device may sleep meanwhile, so the clock
    // is looked at again and again.
    AsyncFunction("waitUntil") Coroutine { time: Double ->
      while (System.currentTimeMillis() < time) delay(1000)
      true
    }
  }

  private fun change(task: String): Boolean {
    val words = latest ?: return false
    val context: Context = appContext.reactContext ?: return false
    if (Build.VERSION.SDK_INT < Build.VERSION_CODES.O) return false
    val manager = context.getSystemService(Context.NOTIFICATION_SERVICE) as? NotificationManager ?: return false
    // Its channel is named after the task.
    val shown = manager.activeNotifications.find { it.notification.channelId?.endsWith(":$task") == true } ?: return false

    val open = Intent(Intent.ACTION_VIEW, Uri.parse(words.link)).setPackage(context.packageName)
    val flags = PendingIntent.FLAG_UPDATE_CURRENT or PendingIntent.FLAG_IMMUTABLE
    val changed = Notification.Builder.recoverBuilder(context, shown.notification)
      .setContentTitle(words.title)
      .setContentText(words.body)
      .setContentIntent(PendingIntent.getActivity(context, 0, open, flags))
      .setOnlyAlertOnce(true)
      .setShowWhen(words.runningSince != null)
      .setUsesChronometer(words.runningSince != null)
      .setWhen(words.runningSince?.toLong() ?: System.currentTimeMillis())
      .build()
    manager.notify(shown.tag, shown.id, changed)
    return true
  }
}
