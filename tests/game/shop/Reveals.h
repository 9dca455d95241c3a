// For tests that meet a draw's book and cards.
#pragma once

#include "shop/gacha/CardRevealWindow.h"

namespace inn {

// AdvanceUntil([this] { return IsRevealed(TopWindow()); });
inline bool IsRevealed(const Ref<UiWindow>& top) {
    const CardRevealWindow* const cards = top ? As<CardRevealWindow>(*top) : nullptr;
    return cards && cards->AreButtonsShown();
}

} // namespace inn
