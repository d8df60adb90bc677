package com.brumo.connections

import android.app.Application
import android.content.Context
import android.os.SystemClock
import com.facebook.react.modules.network.NetworkingModule
import com.facebook.react.modules.network.OkHttpClientProvider
import expo.modules.core.interfaces.ApplicationLifecycleListener
import expo.modules.core.interfaces.Package
import java.io.File
import java.net.SocketTimeoutException
import java.util.concurrent.TimeUnit.MILLISECONDS
import java.util.concurrent.TimeUnit.NANOSECONDS
import java.util.concurrent.TimeUnit.SECONDS
import okhttp3.Cache
import okhttp3.Interceptor
import okhttp3.Response

class ConnectionsPackage : Package {
  override fun createApplicationLifecycleListeners(context: Context) = listOf(Timeouts())
}

/**
 * Sets timeouts for connecting and reading, also for pictures. React Native has none: it only limits the time of a whole
 * request. When that runs out, the HTTP client (OkHttp) does not know that the connection is dead, as after a dead zone,
 * and the next requests time out on it, too. Nor does it try the other addresses of a server.
 */
class Timeouts : ApplicationLifecycleListener {
  override fun onCreate(application: Application) {
    OkHttpClientProvider.setOkHttpClientFactory {
      OkHttpClientProvider.createClientBuilder()
        .connectTimeout(10, SECONDS)
        // Firestore's live connection may be silent for 30 seconds.
        .readTimeout(40, SECONDS)
        .addInterceptor { limitReading(it) }
        .build()
    }
    // React Native's own cache, which a client from a factory lacks. Pictures have another one.
    val cache = Cache(File(application.cacheDir, "http-cache"), 10L * 1024 * 1024)
    NetworkingModule.setCustomClientBuilder { it.cache(cache) }
  }
}

/**
 * Reading has to time out before the whole request does. After that, the HTTP client trusts the connection for one more
 * second: the failure waits for so long, or an immediate retry would time out on the dead connection, too.
 */
private fun limitReading(chain: Interceptor.Chain): Response {
  val limit = NANOSECONDS.toMillis(chain.call().timeout().timeoutNanos())
  val limited = if (limit > 1_500) chain.withReadTimeout((limit - 1_500).toInt(), MILLISECONDS) else chain
  try {
    return limited.proceed(chain.request())
  } catch (timeout: SocketTimeoutException) {
    SystemClock.sleep(1_000)
    throw timeout
  }
}
