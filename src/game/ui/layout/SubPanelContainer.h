// Panels of different heights, put one below the other as they come.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

#include <vector>

namespace inn {

// --- Not used by the game yet

class SubPanelBase : public Component {
public:
    int Height = 0;

    virtual void UpdateRepresentation() {}
};

class SubPanelContainer : public Component {
public:
    Ref<Object> ContentsBase;
    std::vector<Ref<SubPanelBase>> SubPanelList;
    int CurrentSubPanelHeight = 0; // of all of them
    int InitialOffset = 0;         // above the first, once they were cleared

    void AppendSubPanel(SubPanelBase& infoBase);
    void ClearSubPanels();
};

} // namespace inn
