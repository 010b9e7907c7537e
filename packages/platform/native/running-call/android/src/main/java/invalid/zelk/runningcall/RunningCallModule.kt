package invalid.zelk.runningcall

import android.content.Context
import android.content.Intent
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class RunningCallModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("RunningCall")

    // Not as a foreground service: Android ends an app whose service then fails to become one.
    Function("start") {
      val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
      context.startService(serviceOf(context)) != null
    }

    Function("stop") { stop() }

    OnDestroy { stop() }
  }

  private fun stop(): Boolean = appContext.reactContext?.let { it.stopService(serviceOf(it)) } ?: false

  private fun serviceOf(context: Context) = Intent(context, RunningCallService::class.java)
}
