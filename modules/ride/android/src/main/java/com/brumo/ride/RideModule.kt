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

/** A notification. `runningSince` shows a clock that counts up from this moment, and `link` opens with a tap. */
internal class Notice(
  @Field val title: String = "",
  @Field val body: String? = null,
  @Field val runningSince: Double? = null,
  @Field val link: String = "",
) : Record

/** Hands what `RideService` hears to the running script, which records the ride. */
class RideModule : Module() {
  private val context: Context
    get() = appContext.reactContext ?: throw IllegalStateException("Brumo is ending")

  private val tell = { event: String, body: Map<String, Any?> -> sendEvent(event, body) }

  override fun definition() = ModuleDefinition {
    Name("Ride")
    Events("positions", "obstacle")

    OnCreate { RideService.tell = tell }
    // A script that was loaded anew may listen already.
    OnDestroy { if (RideService.tell === tell) RideService.tell = null }

    // Rejects while Brumo is behind, unless the service runs already. `ifEnded` is shown when Android ends Brumo meanwhile.
    AsyncFunction("start") Coroutine { notice: Notice, ifEnded: Notice ->
      withContext(Dispatchers.Main) { RideService.start(context, notice, ifEnded) }
    }

    // For a break: the notification stays, but no positions are looked for.
    AsyncFunction("rest") Coroutine { notice: Notice ->
      withContext(Dispatchers.Main) { RideService.rest(context, notice) }
    }

    AsyncFunction("describe") { notice: Notice -> RideService.describe(notice) }.runOnQueue(Queues.MAIN)

    AsyncFunction("stop") { -> RideService.stop(context) }.runOnQueue(Queues.MAIN)

    // JavaScript's own timers stand still while the application is behind. The device may sleep meanwhile, so the clock
    // is looked at again and again: the steady one, since the other may be set.
    AsyncFunction("waitUntil") Coroutine { time: Double ->
      val due = elapsed() + time - System.currentTimeMillis()
      while (elapsed() < due) delay(1000)
    }

    Function("elapsed") { -> elapsed() }
  }

  /** In milliseconds. It also counts while the device sleeps, and nobody can set it. */
  private fun elapsed(): Double = SystemClock.elapsedRealtime().toDouble()
}
