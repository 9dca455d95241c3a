// A dialog's handler for what must follow whoever closes it: others close all windows, and take their
// handlers along.
//
//     UiWinSimpleNotification::CreateA1(message, InAnyCase(&GameInstance::RestartMainScene));
//
// Make it for a dialog that opens: it also runs where that never did. A scene that ends takes it along.
#pragma once

#include <functional>

namespace inn {

std::function<void()> InAnyCase(std::function<void()> handler);

} // namespace inn
