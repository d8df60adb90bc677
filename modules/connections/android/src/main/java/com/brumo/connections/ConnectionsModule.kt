package com.brumo.connections

import com.facebook.react.modules.network.NetworkingModule
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.util.concurrent.TimeUnit.MILLISECONDS
import java.util.concurrent.TimeUnit.NANOSECONDS
import okhttp3.Interceptor
import okhttp3.Response

/**
 * Replaces connections that died in a dead zone. React Native limits the time of a whole request only. When that runs
 * out, OkHttp keeps the connection, and the next requests time out on it, too. It checks a connection only when reading
 * has timed out.
 */
class ConnectionsModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("Connections")

    OnCreate {
      NetworkingModule.setCustomClientBuilder { client -> client.addInterceptor { limitReading(it) } }
    }
  }
}

/** Lets reading time out just before the whole request does. Requests without a limit are live connections. */
private fun limitReading(chain: Interceptor.Chain): Response {
  val limit = NANOSECONDS.toMillis(chain.call().timeout().timeoutNanos())
  val limited = if (limit == 0L) chain else chain.withReadTimeout((limit * 0.95).toInt(), MILLISECONDS)
  return limited.proceed(chain.request())
}
