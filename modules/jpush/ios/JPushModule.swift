import ExpoModulesCore

/// Registers the phone at JPush, which sends its notifications through Apple: the system shows them, and Expo tells of
/// them.
public final class JPushModule: Module {
  public func definition() -> ModuleDefinition {
    Name("JPush")

    AsyncFunction("register") { (appKey: String, token: String, promise: Promise) in
      JPushForSwift.registerToken(decode(token), appKey: appKey) { promise.resolve($0 ?? "") }
    }.runOnQueue(.main)
  }
}

/// The bytes of a token, which Expo writes in hexadecimal digits.
private func decode(_ token: String) -> Data {
  Data(stride(from: 0, to: token.count, by: 2).compactMap { UInt8(token.dropFirst($0).prefix(2), radix: 16) })
}
