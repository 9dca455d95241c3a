#include "ui/dialogs/InAnyCase.h"

#include "ui/windows/MainUiConnector.h"

#include <utility>

namespace inn {

namespace {

// Lives as long as the dialog.
struct Due {
    std::function<void()> Handler;

    ~Due() {
        if (Handler) // windows end in the middle of other things
            Engine::Current().Queue(Bind(MainUiConnector::Instance.Get(), std::move(Handler)));
    }
};

} // namespace

std::function<void()> InAnyCase(std::function<void()> handler) {
    return [due = std::make_shared<Due>(std::move(handler))] {
        if (const auto handler = std::exchange(due->Handler, {}))
            handler();
    };
}

} // namespace inn
