// Fingers for inventory lists, whose icons have no names of their own.
#pragma once

#include "tests/game/support/GameFixture.h"
#include "ui/lists/AdvenceListContent.h"

#include <algorithm>

namespace inn {

class ListTouches : public GameFixture {
protected:
    using GameFixture::GameFixture;

    // Scrolls its row to the top, as far as that goes. Throws where it is not listed.
    template <class Controller> Vec2 Reveal(Controller& list, const typename Controller::Entry& entry) {
        const auto& entries = list.IconDataList;
        const auto found = std::ranges::find(entries, list.FindContext(entry));
        if (found == entries.end())
            throw std::runtime_error("The list has no such entry.");
        list.ListContents->SetIndex(static_cast<int>(found - entries.begin()) /
                                    Controller::Row::IconCountInRow);
        Frame();
        Frame();
        return PlaceOf(list.FindIcon(entry)->Owner());
    }
    template <class Controller> void TapEntry(Controller& list, const typename Controller::Entry& entry) {
        Tap(Reveal(list, entry));
        Settle();
    }
    template <class Controller>
    void HoldEntry(Controller& list, const typename Controller::Entry& entry, double seconds = 0.6) {
        Press(Reveal(list, entry));
        Advance(seconds);
        Release();
        Settle();
    }
};

} // namespace inn
