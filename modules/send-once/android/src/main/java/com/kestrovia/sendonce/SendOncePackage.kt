package com.kestrovia.sendonce

import android.app.Application
import android.content.Context
import com.facebook.react.modules.network.OkHttpClientFactory
import com.facebook.react.modules.network.OkHttpClientProvider
import expo.modules.core.interfaces.ApplicationLifecycleListener
import expo.modules.core.interfaces.Package
import java.io.File
import okhttp3.Cache
import okhttp3.Interceptor
import okhttp3.MediaType
import okhttp3.RequestBody
import okhttp3.Response
import okio.BufferedSink

/**
 * Lets the network client send each request body only once. By default it repeats a POST whose connection breaks before
 * the answer, although the server may have received it: an order would be placed twice.
 */
class SendOncePackage : Package {
  override fun createApplicationLifecycleListeners(context: Context): List<ApplicationLifecycleListener> =
    listOf(SendOnceListener())
}

/** Maximum size in bytes. */
private const val CACHE_SIZE = 10L * 1024 * 1024

private class SendOnceListener : ApplicationLifecycleListener {
  override fun onCreate(application: Application) {
    // One cache for all clients, since two must not use the same folder.
    val cache = Cache(File(application.cacheDir, "http-cache"), CACHE_SIZE)
    val factory = OkHttpClientFactory {
      OkHttpClientProvider.createClientBuilder().cache(cache).addInterceptor(SendOnceInterceptor()).build()
    }
    OkHttpClientProvider.setOkHttpClientFactory(factory)
  }
}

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
