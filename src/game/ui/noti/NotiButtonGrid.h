// Shows or hides all the notices that are its children at once.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

namespace inn {

// --- Not used by the game yet

class NotiButtonGrid : public Component {
public:
    void Open() { Set(true, true); }
    void Close() { Set(false, false); }
    // A closed one shows nothing in any case.
    void ShowGrid(bool isShown) { Set(isOpen, isShown); }

private:
    void Set(bool isOpen, bool isShown);

    bool isOpen = true;
};

} // namespace inn
