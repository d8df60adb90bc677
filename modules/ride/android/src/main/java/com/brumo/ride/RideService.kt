package com.brumo.ride

import android.Manifest
import android.annotation.SuppressLint
import android.app.ActivityManager
import android.app.ActivityManager.RunningAppProcessInfo
import android.app.Service
import android.content.BroadcastReceiver
import android.content.Context
import android.content.Intent
import android.content.IntentFilter
import android.content.pm.PackageManager
import android.content.pm.ServiceInfo
import android.location.Location
import android.location.LocationManager
import android.os.Build
import android.os.IBinder
import android.os.Looper
import android.os.PowerManager
import com.google.android.gms.location.LocationCallback
import com.google.android.gms.location.LocationRequest
import com.google.android.gms.location.LocationResult
import com.google.android.gms.location.LocationServices
import com.google.android.gms.location.Priority
import kotlinx.coroutines.CompletableDeferred

/**
 * A foreground service that tracks the position with the screen off, another application in front, or Brumo
 * swiped away. Android requires a notification for as long as it runs, and only lets it start while the
 * application is in the foreground. Use it on the main thread only.
 */
class RideService : Service() {
  private val notices by lazy { RideNotices(this) }
  private val locationClient by lazy { LocationServices.getFusedLocationProviderClient(this) }
  private val powerManager by lazy { getSystemService(Context.POWER_SERVICE) as PowerManager }
  private val locationManager by lazy { getSystemService(Context.LOCATION_SERVICE) as LocationManager }
  private val wakeLock by lazy {
    powerManager.newWakeLock(PowerManager.PARTIAL_WAKE_LOCK, "brumo:ride").apply { setReferenceCounted(false) }
  }

  private val callback = object : LocationCallback() {
    override fun onLocationResult(result: LocationResult) {
      // Keeps the device awake until JavaScript has stored the positions: it may otherwise sleep as soon as
      // this returns.
      wakeLock.acquire(AWAKE_MS)
      emit?.invoke("positions", mapOf("positions" to result.locations.map(::toFix)))
    }
  }

  private val settingsReceiver = object : BroadcastReceiver() {
    override fun onReceive(context: Context, intent: Intent) = emitObstacle()
  }

  override fun onBind(intent: Intent?): IBinder? = null

  override fun onStartCommand(intent: Intent?, flags: Int, startId: Int): Int {
    if (running != null) return START_STICKY
    // A null intent means that Android has ended the application and restarted only this service, without
    // JavaScript. The service may not track positions then, so the rider is notified and has to continue the
    // ride.
    if (intent == null) {
      notices.showEndNotice()
      stopSelf(startId)
      return START_NOT_STICKY
    }
    try {
      val notification = notices.buildNotification(latestNotice)
      if (Build.VERSION.SDK_INT < Build.VERSION_CODES.Q) startForeground(RideNotices.RIDE, notification)
      else startForeground(RideNotices.RIDE, notification, ServiceInfo.FOREGROUND_SERVICE_TYPE_LOCATION)
    } catch (error: Exception) {
      starting.completeExceptionally(error)
      stopSelf(startId)
      return START_NOT_STICKY
    }
    running = this
    registerReceiver(settingsReceiver, IntentFilter(LocationManager.PROVIDERS_CHANGED_ACTION).apply {
      addAction(PowerManager.ACTION_POWER_SAVE_MODE_CHANGED)
    })
    starting.complete(this)
    return START_STICKY
  }

  override fun onDestroy() {
    if (running === this) shutDown()
  }

  private fun shutDown() {
    running = null
    locationClient.removeLocationUpdates(callback)
    unregisterReceiver(settingsReceiver)
    stopForeground(STOP_FOREGROUND_REMOVE)
    stopSelf()
  }

  @SuppressLint("MissingPermission") // `start` checks it.
  private fun requestUpdates() {
    val request = LocationRequest.Builder(Priority.PRIORITY_HIGH_ACCURACY, INTERVAL_MS)
      // Takes positions that come earlier too, for instance because another application asks for them.
      .setMinUpdateIntervalMillis(0)
      .setMaxUpdateDelayMillis(INTERVAL_MS)
      .setMinUpdateDistanceMeters(DISTANCE_M)
      .build()
    locationClient.requestLocationUpdates(request, callback, Looper.getMainLooper())
      .addOnFailureListener { emitObstacle("noFix") }
    emitObstacle()
  }

  /** Why there may be no positions; null if nothing is in the way. */
  private fun findObstacle(): String? = when {
    !locationManager.isProviderEnabled(LocationManager.GPS_PROVIDER) -> "switchedOff"
    powerManager.isPowerSaveMode -> "savingPower"
    else -> null
  }

  private fun emitObstacle(obstacle: String? = findObstacle()) {
    emit?.invoke("obstacle", mapOf("obstacle" to obstacle))
  }

  /** In the format of `LocationFix`. */
  private fun toFix(location: Location) = mapOf(
    "timestamp" to location.time.toDouble(),
    "coords" to mapOf(
      "latitude" to location.latitude,
      "longitude" to location.longitude,
      // Positions from Wi-Fi and mobile networks may have no altitude, which would read as 0.
      "altitude" to if (location.hasAltitude()) location.altitude else null,
      "accuracy" to location.accuracy.toDouble(),
      "altitudeAccuracy" to if (Build.VERSION.SDK_INT < Build.VERSION_CODES.O) null else location.verticalAccuracyMeters.toDouble(),
      "heading" to location.bearing.toDouble(),
      "speed" to location.speed.toDouble(),
    ),
  )

  internal companion object {
    private const val INTERVAL_MS = 2_000L
    private const val DISTANCE_M = 12f
    private const val AWAKE_MS = 5_000L

    /** Sends an event to JavaScript; null while it doesn't run. */
    var emit: ((event: String, body: Map<String, Any?>) -> Unit)? = null
    private var running: RideService? = null
    private var latestNotice = Notice()
    private var starting = CompletableDeferred<RideService>()

    suspend fun start(context: Context, notice: Notice, ifEnded: Notice) {
      if (context.checkSelfPermission(Manifest.permission.ACCESS_FINE_LOCATION) != PackageManager.PERMISSION_GRANTED)
        throw SecurityException("Brumo may not use the position")
      val service = ensureStarted(context, notice)
      RideNotices(context).storeEndNotice(ifEnded)
      service.requestUpdates()
    }

    suspend fun pause(context: Context, notice: Notice) {
      val service = ensureStarted(context, notice)
      // During a break nothing is lost if Android ends the application, so no notification is needed.
      RideNotices(context).clearEndNotice()
      service.locationClient.removeLocationUpdates(service.callback)
    }

    fun updateNotification(notice: Notice) {
      latestNotice = notice
      running?.run { notices.show(RideNotices.RIDE, notices.buildNotification(notice)) }
    }

    fun stop(context: Context) {
      RideNotices(context).clearEndNotice()
      running?.shutDown()
    }

    private suspend fun ensureStarted(context: Context, notice: Notice): RideService {
      updateNotification(notice)
      running?.let { return it }
      // A service that was started in the background gets no positions, even where Android allows the start.
      if (!isInForeground()) throw IllegalStateException("Recording can only begin while Brumo is in front")
      starting = CompletableDeferred()
      // Not `startForegroundService`: Android would crash the application if the notification were refused.
      context.startService(Intent(context, RideService::class.java))
      return starting.await()
    }

    private fun isInForeground(): Boolean {
      val process = RunningAppProcessInfo()
      ActivityManager.getMyMemoryState(process)
      return process.importance == RunningAppProcessInfo.IMPORTANCE_FOREGROUND
    }
  }
}
