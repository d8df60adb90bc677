package com.brumo.badge

import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import me.leolin.shortcutbadger.ShortcutBadger

/**
 * Sets the number on Brumo's icon, where the launcher shows one. expo-notifications does so too, but not for 0: then it
 * leaves the number as it is, and removes every notification instead.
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
