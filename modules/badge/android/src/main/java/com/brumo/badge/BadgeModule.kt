package com.brumo.badge

import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import me.leolin.shortcutbadger.ShortcutBadger

/**
 * Sets the number on the application's icon, if the launcher supports it. expo-notifications has the same
 * function, but for 0 it removes all notifications and leaves the number as it is.
 */
class BadgeModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("Badge")

    AsyncFunction("setCount") { count: Int ->
      val context = appContext.reactContext ?: throw IllegalStateException("Brumo is ending")
      ShortcutBadger.applyCount(context, count)
    }
  }
}
