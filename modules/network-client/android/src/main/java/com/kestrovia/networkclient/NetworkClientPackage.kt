package com.kestrovia.networkclient

import android.app.Application
import android.content.Context
import com.facebook.react.modules.network.OkHttpClientFactory
import com.facebook.react.modules.network.OkHttpClientProvider
import expo.modules.core.interfaces.ApplicationLifecycleListener
import expo.modules.core.interfaces.Package
import java.net.Inet6Address
import java.net.InetAddress
import java.util.concurrent.TimeUnit
import okhttp3.Dns
import okhttp3.Interceptor
import okhttp3.MediaType
import okhttp3.RequestBody
import okhttp3.Response
import okio.BufferedSink

/**
 * Changes React Native's network client, which requests, sockets and pictures use. Films and downloads have their own
 * clients; a patch gives the film client `Ipv4First`, too.
 */
class NetworkClientPackage : Package {
  override fun createApplicationLifecycleListeners(context: Context): List<ApplicationLifecycleListener> =
    listOf(NetworkClientListener())
}

/**
 * Interval in seconds for pings on open connections. Without them, a connection that was lost silently, as in a lift,
 * would swallow all requests for minutes. With a shorter interval, slow networks would lose connections that are busy.
 */
private const val PING_INTERVAL = 30L

private class NetworkClientListener : ApplicationLifecycleListener {
  override fun onCreate(application: Application) {
    // This builder has no cache, which would keep bank cards and orders on the phone. Pictures have one of their own.
    val factory = OkHttpClientFactory {
      OkHttpClientProvider.createClientBuilder()
        .pingInterval(PING_INTERVAL, TimeUnit.SECONDS)
        .dns(Ipv4First)
        .addInterceptor(SendOnceInterceptor())
        .build()
    }
    OkHttpClientProvider.setOkHttpClientFactory(factory)
  }
}

/**
 * Returns IPv4 addresses first. The client tries one address after another, each without a time limit, so that on a
 * network whose IPv6 leads nowhere no request would ever be answered.
 */
private object Ipv4First : Dns {
  override fun lookup(hostname: String): List<InetAddress> =
    Dns.SYSTEM.lookup(hostname).sortedBy { it is Inet6Address }
}

/**
 * Sends each request body only once. By default the client repeats a POST whose connection breaks before the answer,
 * although the server may have received it: an order would be placed twice.
 */
private class SendOnceInterceptor : Interceptor {
  override fun intercept(chain: Interceptor.Chain): Response {
    val request = chain.request()
    val body = request.body ?: return chain.proceed(request)
    return chain.proceed(request.newBuilder().method(request.method, OneShotBody(body)).build())
  }
}

private class OneShotBody(private val body: RequestBody) : RequestBody() {
  override fun contentType(): MediaType? = body.contentType()

  override fun contentLength(): Long = body.contentLength()

  override fun writeTo(sink: BufferedSink) = body.writeTo(sink)

  override fun isOneShot(): Boolean = true
}
