package com.kestrovia.wechat

import android.content.Context
import android.content.Intent
import android.util.Base64
import com.tencent.mm.opensdk.modelbase.BaseReq
import com.tencent.mm.opensdk.modelbase.BaseResp
import com.tencent.mm.opensdk.modelmsg.SendAuth
import com.tencent.mm.opensdk.modelmsg.SendMessageToWX
import com.tencent.mm.opensdk.modelmsg.WXImageObject
import com.tencent.mm.opensdk.modelmsg.WXMediaMessage
import com.tencent.mm.opensdk.modelmsg.WXMiniProgramObject
import com.tencent.mm.opensdk.modelmsg.WXWebpageObject
import com.tencent.mm.opensdk.modelpay.PayReq
import com.tencent.mm.opensdk.modelpay.PayResp
import com.tencent.mm.opensdk.openapi.IWXAPI
import com.tencent.mm.opensdk.openapi.IWXAPIEventHandler
import com.tencent.mm.opensdk.openapi.WXAPIFactory
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/**
 * Opens WeChat with a request, and tells whether that has succeeded. WeChat's answer follows as an event, if it sends
 * one. The texts of a request are shortened in src/platform/vendors/wechat.ts.
 */
class WeChatModule : Module(), IWXAPIEventHandler {
  private val context: Context
    get() = requireNotNull(appContext.reactContext)

  private var registeredId = ""
  private var api: IWXAPI? = null

  override fun definition() = ModuleDefinition {
    Name("WeChat")
    Events("onWeChatAnswer")

    OnCreate { running = this@WeChatModule }
    OnDestroy { if (running === this@WeChatModule) running = null }

    // The second argument is the universal link, which only iPhones have.
    AsyncFunction("register") { id: String, _: String ->
      registeredId = id
      api = WXAPIFactory.createWXAPI(context, id, true).apply { registerApp(id) }
    }

    AsyncFunction("isInstalled") { WXAPIFactory.createWXAPI(context, null, true).isWXAppInstalled }

    AsyncFunction("pay") { order: Map<String, String> ->
      val request = PayReq()
      request.appId = registeredId
      request.partnerId = order["partnerId"]
      request.prepayId = order["prepayId"]
      request.nonceStr = order["nonceStr"]
      request.timeStamp = order["timeStamp"]
      request.packageValue = order["package"]
      request.sign = order["sign"]
      send(request)
    }

    AsyncFunction("signIn") { scope: String ->
      val request = SendAuth.Req()
      request.scope = scope
      send(request)
    }

    AsyncFunction("share") { scene: Int, content: Map<String, String> ->
      val message = WXMediaMessage(mediaOf(content))
      message.title = content["title"]
      message.description = content["description"]
      message.thumbData = decode(content["thumbnail"])
      val request = SendMessageToWX.Req()
      request.message = message
      request.scene = scene
      send(request)
    }
  }

  private fun send(request: BaseReq): Boolean = api?.sendReq(request) ?: false

  override fun onResp(answer: BaseResp) {
    val request = when (answer) {
      is PayResp -> "pay"
      is SendAuth.Resp -> "signIn"
      else -> "share"
    }
    val code = (answer as? SendAuth.Resp)?.code
    val prepayId = (answer as? PayResp)?.prepayId
    sendEvent(
      "onWeChatAnswer",
      mapOf("request" to request, "errCode" to answer.errCode, "code" to code, "prepayId" to prepayId),
    )
  }

  /** WeChat only asks the app to open, for example from a mini program, and that has happened by now. */
  override fun onReq(request: BaseReq) {}

  companion object {
    private var running: WeChatModule? = null

    /** After a restart of the app nobody waits for the answer any more. */
    internal fun receive(answer: Intent) {
      running?.let { it.api?.handleIntent(answer, it) }
    }
  }
}

/** A picture, a page of a mini program, or else a web page. */
private fun mediaOf(content: Map<String, String>): WXMediaMessage.IMediaObject =
  when {
    "image" in content -> WXImageObject().apply { imageData = decode(content["image"]) }
    "userName" in content -> WXMiniProgramObject().apply {
      userName = content["userName"]
      path = content["path"]
      webpageUrl = content["webpageUrl"]
    }
    else -> WXWebpageObject().apply { webpageUrl = content["webpageUrl"] }
  }

/** Without a thumbnail, mini programs need an empty one. */
private fun decode(picture: String?): ByteArray = Base64.decode(picture.orEmpty(), Base64.DEFAULT)
