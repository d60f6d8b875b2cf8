package com.kestrovia.jpush

import android.content.Context
import cn.jpush.android.api.JPushInterface
import cn.jpush.android.api.NotificationMessage
import cn.jpush.android.service.JCommonService
import cn.jpush.android.service.JPushMessageReceiver
import expo.modules.kotlin.functions.Coroutine
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.util.concurrent.atomic.AtomicReference
import kotlinx.coroutines.CompletableDeferred

private var running: JPushModule? = null
private val registrationId = CompletableDeferred<String>()
private val tapped = AtomicReference<Map<String, Any?>?>()

/** Registers the phone at JPush, and tells of the notifications that JPush's SDK receives and shows. */
class JPushModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("JPush")
    Events("onArrived", "onTapped")

    OnCreate { running = this@JPushModule }
    OnDestroy { if (running === this@JPushModule) running = null }

    // The arguments are for iPhones. Here the SDK reads the key from the manifest.
    AsyncFunction("register") Coroutine { _: String, _: String ->
      val context = requireNotNull(appContext.reactContext)
      JPushInterface.init(context)
      // Or else the SDK tells nothing of taps on notifications whose sender has set an `intent`, and only opens the app.
      JPushInterface.setNotificationCallBackEnable(context, true)
      JPushInterface.getRegistrationID(context).orEmpty().ifEmpty { registrationId.await() }
    }

    // A tap can start the app, long before anybody listens.
    Function("takeTapped") { tapped.getAndSet(null) }
  }
}

class NotificationReceiver : JPushMessageReceiver() {
  override fun onRegister(context: Context, id: String) {
    registrationId.complete(id)
  }

  /** A phone that was registered before may know its id only now. */
  override fun onConnected(context: Context, isConnected: Boolean) {
    JPushInterface.getRegistrationID(context)?.ifEmpty { null }?.let(registrationId::complete)
  }

  override fun onNotifyMessageArrived(context: Context, message: NotificationMessage) {
    running?.sendEvent("onArrived", describe(message))
  }

  /** The SDK leaves it to the app to open itself. */
  override fun onNotifyMessageOpened(context: Context, message: NotificationMessage) {
    tapped.set(describe(message))
    running?.sendEvent("onTapped")
    context.packageManager.getLaunchIntentForPackage(context.packageName)?.let(context::startActivity)
  }

  private fun describe(message: NotificationMessage) = mapOf(
    "id" to message.notificationId,
    "title" to message.notificationTitle,
    "content" to message.notificationContent,
    "extras" to message.notificationExtras,
  )
}

/** Keeps the connection to JPush in a process of its own, as the SDK asks. */
class ConnectionService : JCommonService()
