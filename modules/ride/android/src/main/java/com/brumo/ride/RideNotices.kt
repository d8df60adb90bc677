package com.brumo.ride

import android.app.Notification
import android.app.NotificationChannel
import android.app.NotificationManager
import android.app.PendingIntent
import android.content.Context
import android.content.Intent
import android.net.Uri
import android.os.Build

/** The notification during a recording, and the one that says that the recording was ended. */
internal class RideNotices(private val context: Context) {
  private val manager = context.getSystemService(Context.NOTIFICATION_SERVICE) as NotificationManager

  init {
    // Earlier versions of Brumo had this channel. The system's settings would list both.
    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.O) manager.deleteNotificationChannel("ride")
  }

  /**
   * Stores the second notification's texts, since JavaScript, which translates them, doesn't run when they
   * are needed.
   */
  private val preferences = context.getSharedPreferences("ride", Context.MODE_PRIVATE)

  fun show(id: Int, notification: Notification) = manager.notify(id, notification)

  fun buildNotification(notice: Notice): Notification {
    val channelName = context.getString(R.string.ride_channel)
    val builder = createBuilder(notice, "locationChannel", channelName, NotificationManager.IMPORTANCE_LOW)
    // Otherwise Android may delay the notification by ten seconds.
    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.S)
      builder.setForegroundServiceBehavior(Notification.FOREGROUND_SERVICE_IMMEDIATE)
    return builder
      .setCategory(Notification.CATEGORY_SERVICE)
      .setOngoing(true)
      .setOnlyAlertOnce(true)
      .setShowWhen(notice.runningSince != null)
      .setUsesChronometer(notice.runningSince != null)
      .setWhen(notice.runningSince?.toLong() ?: System.currentTimeMillis())
      .build()
  }

  fun storeEndNotice(notice: Notice) {
    manager.cancel(END)
    preferences.edit()
      .putString("title", notice.title)
      .putString("body", notice.body)
      .putString("link", notice.link)
      .apply()
  }

  fun clearEndNotice() {
    manager.cancel(END)
    preferences.edit().clear().apply()
  }

  fun showEndNotice() {
    val title = preferences.getString("title", null) ?: return
    val notice = Notice(title, preferences.getString("body", null), link = preferences.getString("link", null) ?: "")
    show(END, createBuilder(notice, "ride-end", title, NotificationManager.IMPORTANCE_HIGH).setAutoCancel(true).build())
  }

  private fun createBuilder(
    notice: Notice,
    channel: String,
    channelName: CharSequence,
    importance: Int,
  ): Notification.Builder {
    val builder =
      if (Build.VERSION.SDK_INT < Build.VERSION_CODES.O) @Suppress("DEPRECATION") Notification.Builder(context)
      else {
        manager.createNotificationChannel(NotificationChannel(channel, channelName, importance))
        Notification.Builder(context, channel)
      }
    val open = Intent(Intent.ACTION_VIEW, Uri.parse(notice.link)).setPackage(context.packageName)
    val flags = PendingIntent.FLAG_UPDATE_CURRENT or PendingIntent.FLAG_IMMUTABLE
    // The icon that `expo-notifications` generates. Without any icon, Android would crash the application.
    val icon = context.resources.getIdentifier("notification_icon", "drawable", context.packageName)
    return builder
      .setContentTitle(notice.title)
      .setContentText(notice.body)
      .setStyle(notice.body?.let { Notification.BigTextStyle().bigText(it) })
      .setContentIntent(PendingIntent.getActivity(context, 0, open, flags))
      .setSmallIcon(if (icon == 0) context.applicationInfo.icon else icon)
  }

  companion object {
    const val RIDE = 1
    private const val END = 2
  }
}
