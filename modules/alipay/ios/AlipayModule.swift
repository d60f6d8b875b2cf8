import ExpoModulesCore

// An SDK without a module of its own comes in through AlipayForSwift.h.
#if canImport(AlipaySDK)
  import AlipaySDK
#endif

public final class AlipayModule: Module {
  public func definition() -> ModuleDefinition {
    Name("Alipay")

    // Answers only if Alipay's web page has opened in place of its app.
    AsyncFunction("pay") { (order: String, promise: Promise) in
      let alipay = AlipaySDK.defaultService()!
      alipay.targetWindow = appContext?.utilities?.currentViewController()?.view.window
      alipay.payOrder(order, fromScheme: "zavorevod") { answer in promise.resolve(answer) }
    }.runOnQueue(.main)

    // The address with which Alipay's app returns to this one contains its answer.
    AsyncFunction("readAnswer") { (address: URL, promise: Promise) in
      AlipaySDK.defaultService().processOrder(withPaymentResult: address) { answer in promise.resolve(answer) }
    }.runOnQueue(.main)
  }
}
