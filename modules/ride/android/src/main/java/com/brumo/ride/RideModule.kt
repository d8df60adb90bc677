package com.brumo.ride

import android.content.Context
import android.os.SystemClock
import expo.modules.kotlin.functions.Coroutine
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import expo.modules.kotlin.records.Field
import expo.modules.kotlin.records.Record
import kotlinx.coroutines.Dispatchers
import kotlinx.coroutines.delay
import kotlinx.coroutines.withContext

/** A notification. `runningSince` shows a timer that counts up from this moment; a tap opens `link`. */
internal class Notice(
  @Field val title: String = "",
  @Field val body: String? = null,
  @Field val runningSince: Double? = null,
  @Field val link: String = "",
) : Record

/** Connects `RideService` to JavaScript, which records the ride. */
class RideModule : Module() {
  private val context: Context
    get() = appContext.reactContext ?: throw IllegalStateException("Brumo is ending")

  private val emit = { event: String, body: Map<String, Any?> -> sendEvent(event, body) }

  override fun definition() = ModuleDefinition {
    Name("Ride")
    Events("positions", "obstacle")

    OnCreate { RideService.emit = emit }
    // After a reload, the new JavaScript instance may already have registered.
    OnDestroy { if (RideService.emit === emit) RideService.emit = null }

    // Rejects in the background, unless the service already runs. `ifEnded` is shown if Android ends the
    // application during the recording.
    AsyncFunction("start") Coroutine { notice: Notice, ifEnded: Notice ->
      withContext(Dispatchers.Main) { RideService.start(context, notice, ifEnded) }
    }

    // Pauses tracking for a break. The notification stays.
    AsyncFunction("pause") Coroutine { notice: Notice ->
      withContext(Dispatchers.Main) { RideService.pause(context, notice) }
    }

    AsyncFunction("updateNotification") { notice: Notice ->
      RideService.updateNotification(notice)
    }.runOnQueue(Queues.MAIN)

    AsyncFunction("stop") { -> RideService.stop(context) }.runOnQueue(Queues.MAIN)

    // JavaScript's own timers are suspended in the background. The device may sleep during the delay, so this
    // polls a clock that also counts during sleep and can't be changed by the rider.
    AsyncFunction("waitUntil") Coroutine { time: Double ->
      val due = elapsed() + time - System.currentTimeMillis()
      while (elapsed() < due) delay(1000)
    }

    Function("elapsed") { -> elapsed() }
  }

  /**
   * Milliseconds since the device has started, including sleep. Changes of the system's time don't affect it.
   */
  private fun elapsed(): Double = SystemClock.elapsedRealtime().toDouble()
}
