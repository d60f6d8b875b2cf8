import ExpoModulesCore
import WechatOpenSDK

/// Opens WeChat with a request, and tells whether that has succeeded. WeChat's answer follows as an event, if it sends
/// one. The texts of a request are shortened in src/platform/vendors/wechat.ts.
public final class WeChatModule: Module {
  public func definition() -> ModuleDefinition {
    Name("WeChat")
    Events("onWeChatAnswer")

    OnCreate {
      AnswerReceiver.shared.module = self
    }

    AsyncFunction("register") { (id: String, universalLink: String) in
      WXApi.registerApp(id, universalLink: universalLink)
    }.runOnQueue(.main)

    AsyncFunction("isInstalled") {
      WXApi.isWXAppInstalled()
    }.runOnQueue(.main)

    AsyncFunction("pay") { (order: [String: String], promise: Promise) in
      let request = PayReq()
      request.partnerId = order["partnerId"] ?? ""
      request.prepayId = order["prepayId"] ?? ""
      request.nonceStr = order["nonceStr"] ?? ""
      request.timeStamp = UInt32(order["timeStamp"] ?? "") ?? 0
      request.package = order["package"] ?? ""
      request.sign = order["sign"] ?? ""
      WXApi.send(request) { promise.resolve($0) }
    }.runOnQueue(.main)

    AsyncFunction("signIn") { (scope: String, promise: Promise) in
      let request = SendAuthReq()
      request.scope = scope
      WXApi.send(request) { promise.resolve($0) }
    }.runOnQueue(.main)

    AsyncFunction("share") { (scene: Int32, content: [String: String], promise: Promise) in
      let message = WXMediaMessage()
      message.title = content["title"] ?? ""
      message.description = content["description"] ?? ""
      message.thumbData = decode(content["thumbnail"])
      message.mediaObject = media(of: content)
      let request = SendMessageToWXReq()
      request.bText = false
      request.message = message
      request.scene = scene
      WXApi.send(request) { promise.resolve($0) }
    }.runOnQueue(.main)
  }
}

/// A picture, a page of a mini program, or else a web page.
private func media(of content: [String: String]) -> Any {
  if let picture = decode(content["image"]) {
    let image = WXImageObject()
    image.imageData = picture
    return image
  }
  if let userName = content["userName"] {
    let program = WXMiniProgramObject()
    program.userName = userName
    program.path = content["path"]
    program.webpageUrl = content["webpageUrl"] ?? ""
    program.hdImageData = decode(content["thumbnail"])
    return program
  }
  let page = WXWebpageObject()
  page.webpageUrl = content["webpageUrl"] ?? ""
  return page
}

private func decode(_ picture: String?) -> Data? {
  picture.flatMap { Data(base64Encoded: $0) }
}

private final class AnswerReceiver: NSObject, WXApiDelegate {
  static let shared = AnswerReceiver()
  weak var module: WeChatModule?

  func onResp(_ answer: BaseResp) {
    let request = answer is PayResp ? "pay" : answer is SendAuthResp ? "signIn" : "share"
    let code = (answer as? SendAuthResp)?.code
    module?.sendEvent("onWeChatAnswer", ["request": request, "errCode": answer.errCode, "code": code])
  }
}

/// WeChat returns to the app, with its answer, by the universal link, or by the URL scheme that is the app's id.
public final class WeChatAppDelegateSubscriber: ExpoAppDelegateSubscriber {
  public func application(
    _ app: UIApplication,
    open url: URL,
    options: [UIApplication.OpenURLOptionsKey: Any] = [:]
  ) -> Bool {
    WXApi.handleOpen(url, delegate: AnswerReceiver.shared)
  }

  public func application(
    _ application: UIApplication,
    continue userActivity: NSUserActivity,
    restorationHandler: @escaping ([UIUserActivityRestoring]?) -> Void
  ) -> Bool {
    WXApi.handleOpenUniversalLink(userActivity, delegate: AnswerReceiver.shared)
  }
}
