import ExpoModulesCore

/// Finds televisions in the network, and plays films on them.
public final class CastingModule: Module {
  // Google's SDK starts with the first search, since iPhones then ask whether the app may use the local network.
  private lazy var caster = Caster { [weak self] list in
    self?.sendEvent("onFound", ["list": list])
  }

  public func definition() -> ModuleDefinition {
    Name("Casting")

    Events("onFound")

    AsyncFunction("search") {
      caster.search()
    }.runOnQueue(.main)

    AsyncFunction("endSearch") {
      caster.endSearch()
    }.runOnQueue(.main)

    AsyncFunction("play") { (television: String, address: URL, type: String, start: Double) in
      caster.play(on: television, address: address, type: type, start: start)
    }.runOnQueue(.main)

    AsyncFunction("stop") {
      caster.stop()
    }.runOnQueue(.main)
  }
}
