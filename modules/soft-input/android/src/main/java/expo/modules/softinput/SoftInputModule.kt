package expo.modules.softinput

import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Sets how the window makes room for the keyboard. Called by `src/js/platform/keyboard`. */
class SoftInputModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("SoftInput")

    AsyncFunction("setMode") { flag: Int ->
      appContext.currentActivity?.window?.setSoftInputMode(flag)
      Unit
    }.runOnQueue(Queues.MAIN)
  }
}
